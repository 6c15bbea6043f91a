/**
 * The families under which the typeface's files are registered, see `components/fonts`. Bold text names its file:
 * Android takes another typeface for a `fontWeight` or `fontStyle` that a family lacks. There are no italics.
 */
export const Fonts = {
  OndreaLight: 'TolvaneOndrea-Light',
  Ondrea: 'TolvaneOndrea-Regular',
  OndreaBold: 'TolvaneOndrea-Bold',
} as const;
