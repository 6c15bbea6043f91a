/** The text of every screen: one place to change how the app writes. */
export { Text, type TextProps } from 'react-native';

/** For what is written on buttons and in fields: the phone's text size enlarges it as far as there is room on them. */
export const onControls = { maxFontSizeMultiplier: 1.3 } as const;
