import type { ComponentProps } from 'react';
import type { ViewProps } from 'react-native';
import { Touchable, withDebounce } from '../Touchables';
import { useSpokenVerdict } from './verdict';

const GuardedPress = withDebounce(Touchable, 1000);

/** A read-only field that opens a search. All of it is one button. */
export const FieldPress = (props: ComponentProps<typeof GuardedPress>) => (
  <GuardedPress {...useSpokenVerdict()} {...props} />
);

/** For everything inside that button, which touches, keyboards and screen readers must not reach. */
export const covered = {
  inert: true,
  'aria-hidden': true,
  importantForAccessibility: 'no-hide-descendants',
  pointerEvents: 'none',
} as ViewProps;
