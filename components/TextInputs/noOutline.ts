import { Platform, StyleSheet, type TextStyle } from 'react-native';

/** For a field in a frame, since the frame shows the focus. */
export const { noOutline } = StyleSheet.create({
  noOutline: Platform.OS === 'web' ? ({ outlineStyle: 'none' } as unknown as TextStyle) : {},
});
