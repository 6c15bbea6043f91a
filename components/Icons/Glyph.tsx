import { memo } from 'react';
import { type StyleProp, Text, type TextProps, type TextStyle, View } from 'react-native';
import { lazyView } from '../../base/lazyView';
import glyphMap from '../fonts/VantorIconSet.glyphs.json';
import { glyphLabel } from './glyphLabel';
import { createIconSetFromIcoMoon } from './iconSet';

export interface GlyphProps {
  readonly name: string;
  readonly size: number;
  readonly style?: StyleProp<TextStyle>;
  readonly onPress?: () => void;
}

const vantorIconSet = createIconSetFromIcoMoon(glyphMap);

// Whole fonts with all their names: fetched only for a glyph that the kit's font lacks.
const PublicGlyph = lazyView(
  () => import('./PublicGlyph'),
  ({ size }: GlyphProps) => <View style={{ width: size, height: size }} />,
);

type Reading = Pick<
  TextProps,
  'aria-hidden' | 'importantForAccessibility' | 'accessibilityRole' | 'accessibilityLabel'
>;
const SILENT: Reading = { 'aria-hidden': true, importantForAccessibility: 'no' };

/** The glyph of that name from the kit's font, else from the public sets. */
export const Glyph = memo((props: GlyphProps) => {
  const { name, size, style, onPress } = props;
  const reading: Reading = onPress ? { accessibilityRole: 'button', accessibilityLabel: glyphLabel(name) } : SILENT;
  const character = vantorIconSet.characterOf(name);
  if (!character) return <PublicGlyph {...props} {...reading} />;
  return (
    <Text
      {...reading}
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
