import { Platform } from 'react-native';

/** Browsers need another typeface for letters that this one lacks. Phones find one by themselves, and take one name. */
const behind = Platform.OS === 'web' ? ', sans-serif' : '';

/**
 * The names of the typeface's files; see `components/fonts`. For bold text use the name of the bold file: with a
 * `fontWeight` or `fontStyle` that a file lacks, Android chooses another typeface. There are no italics.
 */
export const Fonts = {
  OndreaLight: `TolvaneOndrea-Light${behind}`,
  Ondrea: `TolvaneOndrea-Regular${behind}`,
  OndreaBold: `TolvaneOndrea-Bold${behind}`,
} as const;
