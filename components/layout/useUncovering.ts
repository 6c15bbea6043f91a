import { type RefObject, useCallback, useEffect } from 'react';
import { Keyboard, Platform, type ScrollView, TextInput, type View } from 'react-native';

/** The screen shrinks a moment after the keyboard has come. Before that it could not scroll far enough. */
const SHRINKING = 100;

/**
 * Scrolls to the user's field if the keyboard covers it. iPhones do this by themselves for fields of one line only, and
 * other phones for all. The answer is to be called when another field has the focus, and when the content grows.
 */
export function useUncovering(area: RefObject<ScrollView | null>, content: RefObject<View | null>): () => void {
  const look = useCallback(() => {
    const uncover = () => {
      const inner = content.current;
      if (!inner) return;
      // Answers nothing for a field outside of this content.
      TextInput.State.currentlyFocusedInput()?.measureLayout(inner, (_x, top, _width, height) =>
        inner.measureInWindow((_innerX, innerTop) =>
          area.current?.getNativeScrollRef()?.measureInWindow((_areaX, areaTop, _areaWidth, room) => {
            const scrolled = areaTop - innerTop;
            const covered = top + Math.min(height, room) - (scrolled + room);
            if (covered > 0) area.current?.scrollTo({ y: scrolled + covered });
          }),
        ),
      );
    };
    if (Platform.OS === 'ios' && Keyboard.isVisible()) setTimeout(uncover, SHRINKING);
  }, [area, content]);
  useEffect(() => {
    const listener = Keyboard.addListener('keyboardDidShow', look);
    return () => listener.remove();
  }, [look]);
  return look;
}
