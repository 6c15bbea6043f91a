import type { TextStyle, ViewStyle } from 'react-native';
import { Fonts, forEachTheme } from '../theme';

export const getSwitchStyles = forEachTheme((colors) => ({
  view: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    height: 49,
    minHeight: 49,
    maxHeight: 49,
    paddingHorizontal: 10,
    backgroundColor: colors.primaryBackground,
  } satisfies ViewStyle,
  text: {
    padding: 13,
    fontFamily: Fonts.Ondrea,
    color: colors.text,
    backgroundColor: 'transparent',
  } satisfies TextStyle,
  /** The colours of the track, off and on, and the style of the switch itself. */
  switch: { tintColor: colors.switchTintColor, onTintColor: colors.switch, marginLeft: 5 },
  switchThumb: colors.switchThumbOff,
  switchThumbTint: colors.switchThumbOn,
}));

export const SwitchStylesDark = getSwitchStyles('Dark');
export const SwitchStyleLight = getSwitchStyles('Light');
