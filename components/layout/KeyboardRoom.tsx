import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, Platform, View } from 'react-native';
import { getStyledContentStyles } from '../styles';
import { getTheme } from '../theme';

interface KeyboardRoomProps {
  readonly children: ReactNode;
}

function ShrinkingRoom({ children }: KeyboardRoomProps) {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener('keyboardDidHide', () => setHeight(0)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  // This space appears before the keyboard and goes after it. It is visible for a moment, so it has the theme's colour.
  const { backgroundColor } = getStyledContentStyles(getTheme()).content;
  return <View style={{ flex: 1, paddingBottom: height, backgroundColor }}>{children}</View>;
}

/**
 * Makes the screens end above the keyboard. Android draws apps from edge to edge and no longer shrinks their window, so
 * the keyboard would cover the lower fields and buttons of a form. On iOS the footers move by themselves, and
 * `ScrollRoom` helps what scrolls.
 */
export const KeyboardRoom = ({ children }: KeyboardRoomProps) =>
  Platform.OS === 'android' ? <ShrinkingRoom>{children}</ShrinkingRoom> : children;
