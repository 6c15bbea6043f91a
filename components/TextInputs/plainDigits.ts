import type { KeyboardTypeOptions } from 'react-native';

/** The zeros of Arabic, Persian and Hindi. */
const ZEROS = [0x0660, 0x06f0, 0x0966];

/**
 * What the user has typed. An iPhone's number pad writes the digits of its language, but the app and the servers only
 * read 0 to 9. A text for people stays as it is, and so does a password.
 */
export const plainDigits = (text: string, keyboard: KeyboardTypeOptions = 'default'): string =>
  keyboard === 'default'
    ? text
    : text.replace(/[^ -~]/g, (letter) => {
        const zero = ZEROS.find((one) => letter.charCodeAt(0) >= one && letter.charCodeAt(0) < one + 10);
        return zero === undefined ? letter : String(letter.charCodeAt(0) - zero);
      });
