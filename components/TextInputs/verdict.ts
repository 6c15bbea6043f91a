import { createContext, useContext } from 'react';
import type { AccessibilityProps } from 'react-native';

interface Verdict {
  readonly isInvalid: boolean;
  readonly message?: string;
  /** The id of the element that shows the message. */
  readonly messageId?: string;
}

/** Here the frame around a field says whether the field is invalid, and why. */
export const VerdictContext = createContext<Verdict>({ isInvalid: false });

/**
 * Has screen readers say that a field is invalid, and why. Phones take the message as a hint, browsers are led to the
 * element that shows it.
 */
export const spokenVerdict = ({ isInvalid, message, messageId }: Verdict): AccessibilityProps =>
  isInvalid
    ? ({
        'aria-invalid': true,
        'aria-describedby': message ? messageId : undefined,
        accessibilityHint: message,
      } as AccessibilityProps)
    : {};

export const useSpokenVerdict = (): AccessibilityProps => spokenVerdict(useContext(VerdictContext));
