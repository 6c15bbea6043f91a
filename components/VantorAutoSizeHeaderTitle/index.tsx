import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

const LARGEST = 20;
const SMALLEST = 15;
const CHARACTER_WIDTH = 11;

const styles = StyleSheet.create({
  place: { flex: 1, alignSelf: 'stretch', flexDirection: 'column', justifyContent: 'center' },
  title: { textAlign: 'center', fontWeight: '500', color: '#202d5e' },
});

const fittingSize = (width: number, title: string): number =>
  width / CHARACTER_WIDTH < title.length ? Math.min(LARGEST, Math.max(SMALLEST, width / 20)) : LARGEST;

/** A title on one line. A long one gets smaller letters. */
export function VantorAutoSizeHeaderTitle({ title }: { readonly title: string }) {
  const [fontSize, setFontSize] = useState(LARGEST);
  return (
    <View
      style={styles.place}
      onLayout={({ nativeEvent }) => setFontSize(fittingSize(nativeEvent.layout.width, title))}
    >
      <Text numberOfLines={1} style={[styles.title, { fontSize }]}>
        {title}
      </Text>
    </View>
  );
}
