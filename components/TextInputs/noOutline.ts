import { Platform, StyleSheet, type TextStyle } from 'react-native';

/** For a field in a frame, which shows the focus itself. */
export const { noOutline } = StyleSheet.create({
  noOutline: Platform.OS === 'web' ? ({ outlineStyle: 'none' } as unknown as TextStyle) : {},
});
