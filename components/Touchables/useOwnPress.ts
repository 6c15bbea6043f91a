import { useCallback, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** Two taps of one finger on one spot follow each other within this time. */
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
 * Drops the second half of a double tap whose first half has put something else under the finger: nobody has seen that
 * yet. Presses without a place, by a keyboard or a screen reader, always count.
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
