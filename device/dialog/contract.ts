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

/** Shows the platform's own question box above everything else. Several wait in line. */
export type ShowDialog = (options: DialogOptions) => void;
