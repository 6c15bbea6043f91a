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

// These are whole fonts, so load them only for an icon that the kit's font does not have.
const PublicGlyph = lazyView(
  () => import('./PublicGlyph'),
  ({ size }: GlyphProps) => <View style={{ width: size, height: size }} />,
);

type Reading = Pick<
  TextProps,
  'aria-hidden' | 'importantForAccessibility' | 'accessibilityRole' | 'accessibilityLabel'
>;
const SILENT: Reading = { 'aria-hidden': true, importantForAccessibility: 'no' };

/** Draws an icon from the kit's font, or else from the public ones. */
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
      // The kit's font must come last: with a typeface from the caller's style, the icon would be an empty box.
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
