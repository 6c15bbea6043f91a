/** The families under which the typeface's files are registered, see `components/fonts`. */
export const Fonts = {
  OndreaLight: 'TolvaneOndrea-Light',
  Ondrea: 'TolvaneOndrea-Regular',
  OndreaBold: 'TolvaneOndrea-Bold',
} as const;
