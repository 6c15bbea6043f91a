import { useCallback, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** Two taps on the same spot within this time are a double tap. */
const DOUBLE_TAP = 350;
const ONE_SPOT = 24;

interface Tap {
  readonly target: object;
  readonly x: number;
  readonly y: number;
  readonly time: number;
}

let last: Tap | undefined;

/**
 * Ignores the second half of a double tap when the first half has put something else under the finger, since the user
 * has not seen that yet. Presses by a keyboard or a screen reader have no position, and always count.
 */
export function useOwnPress(onPress?: ((event: GestureResponderEvent) => void) | null) {
  const target = useRef({}).current;
  const press = useCallback(
    (event: GestureResponderEvent) => {
      const { pageX: x = 0, pageY: y = 0 } = event?.nativeEvent ?? {};
      const tap = { target, x, y, time: Date.now() };
      const isSecondHalf =
        last !== undefined &&
        last.target !== target &&
        (x > 0 || y > 0) &&
        tap.time - last.time < DOUBLE_TAP &&
        Math.hypot(x - last.x, y - last.y) < ONE_SPOT;
      if (isSecondHalf) return;
      last = tap;
      onPress?.(event);
    },
    [target, onPress],
  );
  return onPress ? press : undefined;
}
