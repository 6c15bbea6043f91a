import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import type { PlacedLed } from './leds';

const RADIUS = 2.5;
const styles = StyleSheet.create({
  led: { position: 'absolute', width: 2 * RADIUS, height: 2 * RADIUS, borderRadius: RADIUS },
});

/** Draws all LEDs that blink at one pace in one layer, so that a single value moves, however many there are. */
export function BlinkingLeds({
  leds,
  frequencyMs,
}: {
  readonly leds: readonly PlacedLed[];
  readonly frequencyMs: number;
}) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: frequencyMs / 2, useNativeDriver: Platform.OS !== 'web' });
    const blink = Animated.loop(Animated.sequence([fade(0), fade(1)]));
    blink.start();
    return () => blink.stop();
  }, [opacity, frequencyMs]);
  return (
    <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, { opacity }]}>
      {leds.map(({ x, y, color }) => (
        <View key={`${x} ${y}`} style={[styles.led, { left: x - RADIUS, top: y - RADIUS, backgroundColor: color }]} />
      ))}
    </Animated.View>
  );
}
