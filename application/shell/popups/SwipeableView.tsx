import { type ReactNode, useMemo, useRef } from 'react';
import { Animated, Dimensions, PanResponder } from 'react-native';
import { swallowClick } from '../../../components/SideButtons/swallowClick';

const WIDTH = Dimensions.get('window').width;
/** How far a finger must move before the view follows it, and before it leaves the screen. */
const START = 0.05 * WIDTH;
const DISMISS = 0.5 * WIDTH;

interface SwipeableViewProps {
  readonly children: ReactNode;
  readonly onSwipePerformed?: (side: 'left' | 'right') => void;
}

/** Follows the finger sideways, and then leaves the screen or springs back. A tap goes to the content. */
export function SwipeableView({ children, onSwipePerformed }: SwipeableViewProps) {
  const offset = useRef(new Animated.Value(0)).current;
  const opacity = useRef(new Animated.Value(1)).current;
  const performed = useRef(onSwipePerformed);
  performed.current = onSwipePerformed;

  const { panHandlers } = useMemo(() => {
    const animate = (value: Animated.Value, toValue: number, duration: number) =>
      Animated.timing(value, { toValue, duration, useNativeDriver: false });
    const springBack = () => {
      Animated.spring(offset, { toValue: 0, bounciness: 20, useNativeDriver: false }).start();
      animate(opacity, 1, 5).start();
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) >= START && Math.abs(dx) > Math.abs(dy),
      onPanResponderMove: (_event, { dx }) => {
        offset.setValue(dx);
        animate(opacity, 0.5, 50).start();
      },
      onPanResponderRelease: (_event, { dx }) => {
        swallowClick();
        if (Math.abs(dx) < DISMISS) {
          springBack();
          return;
        }
        const side = dx < 0 ? 'left' : 'right';
        animate(offset, Math.sign(dx) * WIDTH, 200).start(() => performed.current?.(side));
      },
      onPanResponderTerminate: springBack,
    });
  }, [offset, opacity]);

  return (
    <Animated.View {...panHandlers} style={{ opacity, transform: [{ translateX: offset }] }}>
      {children}
    </Animated.View>
  );
}
