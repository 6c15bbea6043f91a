import { Platform } from 'react-native';

/** What a browser takes for letters that the typeface lacks. Phones choose by themselves, and take one name only. */
const behind = Platform.OS === 'web' ? ', sans-serif' : '';

/**
 * The families under which the typeface's files are registered, see `components/fonts`. Bold text names its file:
 * Android takes another typeface for a `fontWeight` or `fontStyle` that a family lacks. There are no italics.
 */
export const Fonts = {
  OndreaLight: `TolvaneOndrea-Light${behind}`,
  Ondrea: `TolvaneOndrea-Regular${behind}`,
  OndreaBold: `TolvaneOndrea-Bold${behind}`,
} as const;
