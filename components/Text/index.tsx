/** Every screen uses this text, so that its look can be changed in one place. */
export { Text, type TextProps } from 'react-native';

/** For texts on buttons and in fields: the phone's text size enlarges them only as far as they have space. */
export const onControls = { maxFontSizeMultiplier: 1.3 } as const;

/** For tables whose columns share the screen's width: larger words would break in two. */
export const inColumns = { maxFontSizeMultiplier: 1.05 } as const;
