import { Platform, type TextStyle } from 'react-native';

/** Makes a field with several lines grow with its text. Phones do this by themselves. */
export const asHighAsText: TextStyle =
  Platform.OS === 'web' ? ({ fieldSizing: 'content' } as TextStyle) : { height: 'auto' };
