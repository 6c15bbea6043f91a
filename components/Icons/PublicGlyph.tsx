import FontAwesome from '@expo/vector-icons/FontAwesome';
import Ionicons from '@expo/vector-icons/Ionicons';
import type { GlyphProps } from './Glyph';

type IoniconName = keyof typeof Ionicons.glyphMap;
type FontAwesomeName = keyof typeof FontAwesome.glyphMap;

/** Looks in two public icon sets. The first one used to have "ios-" and "md-" names, which screens still use. */
export default function PublicGlyph({ name, ...others }: GlyphProps) {
  const plainName = name.replace(/^(ios|md)-/, '');
  if (plainName in Ionicons.glyphMap) return <Ionicons name={plainName as IoniconName} {...others} />;
  if (name in FontAwesome.glyphMap) return <FontAwesome name={name as FontAwesomeName} {...others} />;
  return <Ionicons name="help-circle-outline" {...others} />;
}
