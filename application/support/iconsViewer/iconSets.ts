import type { ComponentType } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

interface GlyphProps {
  readonly name: string;
  readonly size: number;
  readonly style?: StyleProp<TextStyle>;
}

/** A public icon font. It draws an icon by its name. */
export type IconSet = ComponentType<GlyphProps> & { readonly glyphMap: Readonly<Record<string, unknown>> };

type Load = () => Promise<{ readonly default: unknown }>;

/** Each font is loaded when somebody opens it. */
const sets: Readonly<Record<string, Load>> = {
  AntDesign: () => import('@expo/vector-icons/AntDesign'),
  Entypo: () => import('@expo/vector-icons/Entypo'),
  EvilIcons: () => import('@expo/vector-icons/EvilIcons'),
  Feather: () => import('@expo/vector-icons/Feather'),
  FontAwesome: () => import('@expo/vector-icons/FontAwesome'),
  Foundation: () => import('@expo/vector-icons/Foundation'),
  Ionicons: () => import('@expo/vector-icons/Ionicons'),
  MaterialIcons: () => import('@expo/vector-icons/MaterialIcons'),
  MaterialCommunityIcons: () => import('@expo/vector-icons/MaterialCommunityIcons'),
  SimpleLineIcons: () => import('@expo/vector-icons/SimpleLineIcons'),
  Octicons: () => import('@expo/vector-icons/Octicons'),
  Zocial: () => import('@expo/vector-icons/Zocial'),
  Fontisto: () => import('@expo/vector-icons/Fontisto'),
};

export const ICON_SET_NAMES = Object.keys(sets);

export async function loadIconSet(name: string): Promise<IconSet | undefined> {
  const load = Object.hasOwn(sets, name) ? sets[name] : undefined;
  return load && ((await load()).default as IconSet);
}
