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
  // The keyboard comes later and leaves sooner than its room, which then shows, in the theme of that moment.
  const { backgroundColor } = getStyledContentStyles(getTheme()).content;
  return <View style={{ flex: 1, paddingBottom: height, backgroundColor }}>{children}</View>;
}

/**
 * Lets the screens end above the keyboard. Android draws apps from edge to edge and no longer makes their window
 * smaller, so a form's lower fields and its buttons would lie beneath. On iOS the footers move by themselves, and
 * `ScrollRoom` sees to what scrolls.
 */
export const KeyboardRoom = ({ children }: KeyboardRoomProps) =>
  Platform.OS === 'android' ? <ShrinkingRoom>{children}</ShrinkingRoom> : children;
