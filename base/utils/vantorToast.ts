export interface Toast {
  readonly text: string;
  /** How long it stays, in milliseconds. */
  readonly duration: number;
  /** Whether an "OK" button closes it early. */
  readonly withButton?: boolean;
  readonly onClose?: () => void;
}

/** Answers what closes this toast early, and no other that has replaced it. */
type Show = (toast: Toast) => (() => void) | undefined;

let show: Show | undefined;

/** The app's root draws toasts. Before it is there, they are dropped. */
export const setToastHost = (host: Show | undefined) => {
  show = host;
};

const showCustomToast = ({ withButton = true, ...toast }: Toast) =>
  toast.text ? show?.({ ...toast, withButton }) : undefined;

/** Short messages at the top of the screen. */
export const vantorToast = {
  showShortToast: (text: string) => void showCustomToast({ text, duration: 3000 }),
  showLongToast: (text: string) => void showCustomToast({ text, duration: 6000 }),
  showCustomToast,
};
