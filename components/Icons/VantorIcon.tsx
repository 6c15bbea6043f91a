import type { StyleProp, TextStyle } from 'react-native';
import { Glyph } from './Glyph';

export interface VantorIconProps {
  /** The name of a glyph of the kit's font, or of the public set behind it. */
  readonly name: string;
  readonly style?: StyleProp<TextStyle>;
  readonly size?: number;
}

/** An icon in the colour that `style` gives. It says nothing to a screen reader: what it stands in has the label. */
export const VantorIcon = ({ name, style, size = 24 }: VantorIconProps) => (
  <Glyph name={name} size={size} style={style} />
);
