import { createContext, useContext } from 'react';
import type { AccessibilityProps } from 'react-native';

interface Verdict {
  readonly isInvalid: boolean;
  readonly message?: string;
  /** The id of the element that shows the message. */
  readonly messageId?: string;
}

/** By this, a frame tells its field whether it is invalid and why. */
export const VerdictContext = createContext<Verdict>({ isInvalid: false });

/** Tells screen readers that a field is invalid, and why: on a phone by a hint, in a browser by the text below it. */
export const spokenVerdict = ({ isInvalid, message, messageId }: Verdict): AccessibilityProps =>
  isInvalid
    ? ({
        'aria-invalid': true,
        'aria-describedby': message ? messageId : undefined,
        accessibilityHint: message,
      } as AccessibilityProps)
    : {};

export const useSpokenVerdict = (): AccessibilityProps => spokenVerdict(useContext(VerdictContext));
