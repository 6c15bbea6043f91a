import { Keyboard, Platform, TextInput } from 'react-native';

/** A field that says nothing for so long, such as one of another library, is not waited for. */
const PATIENCE = 300;

let goOn: (() => void) | undefined;

/** Each field calls this when it loses the focus. The app draws what it has become before anybody goes on. */
export const fieldIsLeft = (): void => void setTimeout(() => goOn?.());

/**
 * Closes the keyboard and then acts. An iPhone corrects the last word only when its field is left, and the app hears of
 * it a moment later. Whoever acted at once would save the word as it was typed.
 */
export function leaveField(act: () => void): void {
  const isWriting = Platform.OS === 'ios' && Boolean(TextInput.State.currentlyFocusedInput());
  Keyboard.dismiss();
  if (!isWriting) {
    act();
    return;
  }
  const once = () => {
    clearTimeout(timer);
    if (goOn === once) goOn = undefined;
    act();
  };
  const timer = setTimeout(once, PATIENCE);
  goOn = once;
}
