import { memo } from 'react';
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { lazyView } from '../../base/lazyView';
import glyphMap from '../fonts/VantorIconSet.glyphs.json';
import { createIconSetFromIcoMoon } from './iconSet';

export interface GlyphProps {
  readonly name: string;
  readonly size: number;
  readonly style?: StyleProp<TextStyle>;
  readonly onPress?: () => void;
  readonly accessibilityLabel?: string;
}

const vantorIconSet = createIconSetFromIcoMoon(glyphMap);

// Whole fonts with all their names: fetched only for a glyph that the kit's font lacks.
const PublicGlyph = lazyView(
  () => import('./PublicGlyph'),
  ({ size }: GlyphProps) => <View style={{ width: size, height: size }} />,
);

/** The glyph of that name from the kit's font, else from the public sets. */
export const Glyph = memo(({ name, size, style, onPress, accessibilityLabel }: GlyphProps) => {
  const character = vantorIconSet.characterOf(name);
  if (!character) return <PublicGlyph name={name} size={size} style={style} onPress={onPress} />;
  const decoration = !onPress && !accessibilityLabel;
  return (
    <Text
      aria-hidden={decoration}
      importantForAccessibility={decoration ? 'no' : undefined}
      accessibilityRole={onPress ? 'button' : undefined}
      accessibilityLabel={accessibilityLabel}
      allowFontScaling={false}
      selectable={false}
      onPress={onPress}
      // A caller's style may name a typeface, which would turn the glyph into an empty box.
      style={[
        { fontSize: size, lineHeight: size },
        style,
        { fontFamily: vantorIconSet.family, fontWeight: 'normal', fontStyle: 'normal' },
      ]}
    >
      {character}
    </Text>
  );
});
