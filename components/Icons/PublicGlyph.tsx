import FontAwesome from '@expo/vector-icons/FontAwesome';
import Ionicons from '@expo/vector-icons/Ionicons';
import type { GlyphProps } from './Glyph';

type IoniconName = keyof typeof Ionicons.glyphMap;
type FontAwesomeName = keyof typeof FontAwesome.glyphMap;

/** Two public icon sets. The first once had each glyph under a name for every platform too, which screens still use. */
export default function PublicGlyph({ name, ...others }: GlyphProps) {
  const plainName = name.replace(/^(ios|md)-/, '');
  if (plainName in Ionicons.glyphMap) return <Ionicons name={plainName as IoniconName} {...others} />;
  if (name in FontAwesome.glyphMap) return <FontAwesome name={name as FontAwesomeName} {...others} />;
  return <Ionicons name="help-circle-outline" {...others} />;
}
