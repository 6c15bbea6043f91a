import type { ComponentProps } from 'react';
import type { ViewProps } from 'react-native';
import { Touchable, withDebounce } from '../Touchables';
import { useSpokenVerdict } from './verdict';

const GuardedPress = withDebounce(Touchable, 1000);

/** A read-only field that opens a search is one button, from edge to edge. */
export const FieldPress = (props: ComponentProps<typeof GuardedPress>) => (
  <GuardedPress {...useSpokenVerdict()} {...props} />
);

/** For what stands in such a button: neither a thumb nor a browser's keyboard nor a screen reader finds it. */
export const covered = {
  inert: true,
  'aria-hidden': true,
  importantForAccessibility: 'no-hide-descendants',
  pointerEvents: 'none',
} as ViewProps;
