import { type ReactNode, type Ref, useCallback, useImperativeHandle, useMemo, useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { fitted, type Size, type Transform, zoomedAt } from './transform';
import { wheelProps } from './wheel';

export interface PanZoomHandle {
  /** Shows the drawing as it was at first. */
  center(): void;
}

interface PanZoomProps {
  readonly canvas: Size;
  readonly children: ReactNode;
  /** Called with the point on the canvas. */
  readonly onTap?: (x: number, y: number) => void;
  readonly ref?: Ref<PanZoomHandle>;
}

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  canvas: { position: 'absolute', top: 0, left: 0, transformOrigin: 'top left' },
});

/**
 * A window on a drawing that is larger than the screen. One finger moves it; two fingers or a wheel zoom. The drawing
 * itself is not drawn again for that.
 */
export function PanZoom({ canvas, children, onTap, ref }: PanZoomProps) {
  const window = useRef<Size>(undefined);
  const transform = useSharedValue<Transform>({ x: 0, y: 0, zoom: 1 });
  const { width, height } = canvas;

  const center = useCallback(() => {
    if (window.current) transform.value = fitted({ width, height }, window.current);
  }, [transform, width, height]);
  useImperativeHandle(ref, () => ({ center }), [center]);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    window.current = nativeEvent.layout;
    center();
  };

  const gesture = useMemo(() => {
    const pan = Gesture.Pan()
      .averageTouches(true)
      .onChange(({ changeX, changeY }) => {
        'worklet';
        const { x, y, zoom } = transform.value;
        transform.value = { x: x + changeX, y: y + changeY, zoom };
      });
    const pinch = Gesture.Pinch().onChange(({ scaleChange, focalX, focalY }) => {
      'worklet';
      transform.value = zoomedAt(transform.value, scaleChange, { x: focalX, y: focalY });
    });
    const tap = Gesture.Tap()
      .runOnJS(true)
      .onEnd((event) => {
        const { x, y, zoom } = transform.value;
        onTap?.((event.x - x) / zoom, (event.y - y) / zoom);
      });
    return Gesture.Race(Gesture.Simultaneous(pan, pinch), tap);
  }, [transform, onTap]);

  const moved = useAnimatedStyle(() => {
    const { x, y, zoom } = transform.value;
    return { transform: [{ translateX: x }, { translateY: y }, { scale: zoom }] };
  }, [transform]);
  const wheel = wheelProps((factor, x, y) => {
    transform.value = zoomedAt(transform.value, factor, { x, y });
  });
  return (
    <GestureDetector gesture={gesture}>
      <View collapsable={false} style={styles.window} onLayout={measure} {...wheel}>
        <Animated.View style={[styles.canvas, { width, height }, moved]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}
