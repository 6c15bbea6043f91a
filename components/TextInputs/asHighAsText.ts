import { Platform, type TextStyle } from 'react-native';

/** Lets a field of several lines grow with its text. Phones do this by themselves. */
export const asHighAsText: TextStyle =
  Platform.OS === 'web' ? ({ fieldSizing: 'content' } as TextStyle) : { height: 'auto' };
