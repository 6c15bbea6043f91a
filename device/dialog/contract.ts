export interface DialogButton {
  readonly text: string;
  readonly onPress?: () => void;
}

export interface DialogOptions {
  readonly title: string;
  readonly message: string;
  readonly buttons: readonly DialogButton[];
  /** Called when the user leaves the question without choosing a button. Without it the dialog waits for a button. */
  readonly onDismiss?: () => void;
}

/**
 * Shows the platform's own question box above everything else. Android shows one at a time: a second question replaces
 * the first, which counts as dismissed.
 */
export type ShowDialog = (options: DialogOptions) => void;
