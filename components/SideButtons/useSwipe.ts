import { useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, Platform } from 'react-native';
import { ON_SWIPE_PERFORMED_THRESHOLD, SWIPE_START_THRESHOLD } from './styles';
import { swallowClick } from './swallowClick';

export type Side = 'left' | 'right';
type Counts = Readonly<Record<Side, number>>;

/** Which panel is open after a swipe by `dx` points. */
export function sideAfterSwipe(open: Side | undefined, dx: number, { left, right }: Counts): Side | undefined {
  if (open === 'left') return dx < 0 ? undefined : 'left';
  if (open === 'right') return dx > 0 ? undefined : 'right';
  if (left > 0 && dx > 0) return 'left';
  if (right > 0 && dx < 0) return 'right';
  return undefined;
}

/** A tap on a row that does nothing else shows its buttons, so that users find them. It never hides any. */
export const sideAfterTap = (open: Side | undefined, { right }: Counts): Side | undefined =>
  open ?? (right > 0 ? 'right' : undefined);

/** Knows which panel of a row is open and where both are. Reacts to the touches that move them. */
export function useSwipe(counts: Counts) {
  const [offsets] = useState(() => ({ left: new Animated.Value(0), right: new Animated.Value(0) }));
  const [open, setOpen] = useState<Side>();
  const latest = useRef({ counts, open });
  useEffect(() => {
    latest.current = { counts, open };
  });

  const [handlers] = useState(() => {
    const slide = (side: Side, isOpen: boolean) => {
      const width = latest.current.counts[side] * ON_SWIPE_PERFORMED_THRESHOLD;
      Animated.timing(offsets[side], {
        toValue: isOpen ? (side === 'left' ? width : -width) : 0,
        duration: 100,
        useNativeDriver: Platform.OS !== 'web',
      }).start();
    };
    const move = (side: Side | undefined) => {
      const before = latest.current.open;
      if (before && before !== side) slide(before, false);
      if (side) slide(side, true);
      setOpen(side);
    };
    const taps = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      // Android's lists stay still under a finger whose touch the app keeps for itself.
      onShouldBlockNativeResponder: () => false,
      onPanResponderRelease: (_, { dx, dy }) => {
        const { open: before, counts: now } = latest.current;
        if (Math.hypot(dx, dy) < SWIPE_START_THRESHOLD) move(sideAfterTap(before, now));
      },
    });
    /** How far the finger had come when it was clear that it swipes. The toolkit counts anew from there. */
    let begun = 0;
    const swipes = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx }) => {
        begun = dx;
        return Math.abs(dx) >= SWIPE_START_THRESHOLD;
      },
      onPanResponderRelease: (_, { dx }) => {
        const { open: before, counts: now } = latest.current;
        swallowClick();
        move(sideAfterSwipe(before, begun + dx, now));
      },
    });
    let isOpenForFocus = false;
    return {
      /** For the row's content, where nothing else takes a tap. */
      taps: taps.panHandlers,
      /** For the whole row. It takes the touch from whatever has it, also from the list around. */
      swipes: swipes.panHandlers,
      // Keyboards cannot swipe. So a panel appears when one of its buttons gets the focus, and goes when they lose it.
      focus: (side: Side) => {
        if (latest.current.open === side) return;
        isOpenForFocus = true;
        move(side);
      },
      blur: () => {
        if (isOpenForFocus) move(undefined);
        isOpenForFocus = false;
      },
    };
  });

  return { open, offsets, ...handlers };
}
