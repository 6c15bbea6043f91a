// Everybody who uses a style needs the typefaces.
import '../fonts';

export type { ThemeName } from '../../base/session';
export { BrandColors } from './BrandColors';
export { getTheme } from './currentTheme';
export { Fonts } from './Fonts';
export { type ColorRole, Colors, CommonColors, Primary, Secondary, type ThemeColorSet } from './palette';
export { forEachTheme, type StyleTable, themedStyles } from './themedStyles';
export { type ThemedProps, useTheme, withTheme } from './withTheme';
