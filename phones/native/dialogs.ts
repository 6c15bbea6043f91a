import type { Device } from './Device';

interface AndroidDialog {
  readonly title: string;
  readonly message: string;
  readonly buttonPositive?: string;
  readonly buttonNegative?: string;
  readonly buttonNeutral?: string;
}

interface AppleDialog {
  readonly title: string;
  readonly message: string;
  /** Each button is an object with one entry. */
  readonly buttons: readonly Readonly<Record<string, string>>[];
}

const CLICKED = 'buttonClicked';
const POSITIVE = -1;
const NEGATIVE = -2;
const NEUTRAL = -3;

/**
 * Dialogs of the system, which appear in front of the app. Whatever is asked for while the app is not in front never
 * appears, and nobody hears of it: `DialogModule.kt` keeps it in an object that it makes anew, and `RCTAlertController.mm`
 * shows it in a window without a scene.
 */
export const androidDialogs = (device: Device) => ({
  getConstants: () => ({
    buttonClicked: CLICKED,
    dismissed: 'dismissed',
    buttonPositive: POSITIVE,
    buttonNegative: NEGATIVE,
    buttonNeutral: NEUTRAL,
  }),
  showAlert: (shown: AndroidDialog, _failed: unknown, answer: (action: string, button?: number) => void) => {
    const buttons = [
      { name: shown.buttonNegative, press: () => answer(CLICKED, NEGATIVE) },
      { name: shown.buttonNeutral, press: () => answer(CLICKED, NEUTRAL) },
      { name: shown.buttonPositive, press: () => answer(CLICKED, POSITIVE) },
    ];
    device.show({
      texts: [shown.title, shown.message],
      buttons: buttons.flatMap(({ name, press }) => (name ? { name, press } : [])),
    });
  },
});

export const appleDialogs = (device: Device) => ({
  alertWithArgs: ({ title, message, buttons }: AppleDialog, answer: (button: string) => void) => {
    const named = buttons.flatMap((button) => Object.entries(button));
    device.show({
      texts: [title, message],
      buttons: named.map(([key, name]) => ({ name, press: () => answer(key) })),
    });
  },
});
