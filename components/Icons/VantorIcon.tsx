import type { StyleProp, TextStyle } from 'react-native';
import { Glyph } from './Glyph';

export interface VantorIconProps {
  /** The name of an icon in the kit's font, or in the public sets. */
  readonly name: string;
  readonly style?: StyleProp<TextStyle>;
  readonly size?: number;
}

/** An icon in the colour that `style` sets. Screen readers skip it, since the element around it has the label. */
export const VantorIcon = ({ name, style, size = 24 }: VantorIconProps) => (
  <Glyph name={name} size={size} style={style} />
);
