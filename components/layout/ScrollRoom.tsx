import { type ReactNode, useRef, useState } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';

interface ScrollRoomProps {
  readonly children: ReactNode;
}

function ShrinkingRoom({ children }: ScrollRoomProps) {
  const place = useRef<View>(null);
  const [top, setTop] = useState(0);
  return (
    <View ref={place} style={layout.room} onLayout={() => place.current?.measureInWindow((_x, y) => setTop(y))}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={layout.room}>
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

/**
 * Makes scrolling content end above the keyboard of iOS, so that the user can reach its last field. Above a footer,
 * which rises with the keyboard, it changes nothing. On Android whole screens end above the keyboard (`KeyboardRoom`).
 */
export const ScrollRoom = ({ children }: ScrollRoomProps) =>
  Platform.OS === 'ios' ? <ShrinkingRoom>{children}</ShrinkingRoom> : children;

const layout = StyleSheet.create({ room: { flex: 1 } });
