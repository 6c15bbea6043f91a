import type { FlashListRef } from '@shopify/flash-list';
import { useMemo, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { ScrollToTopButton } from '.';

/** The button appears when the list is scrolled this far. */
const FAR = 100;

/** The position of the button above a footer with one line. */
export const ABOVE_FOOTER = 68;

/** A button that scrolls a long list back to its start. Also gives the properties that the list needs for this. */
export function useScrollToTop<Item>(bottom = 10) {
  const innerListRef = useRef<FlashListRef<Item>>(null);
  const [isFar, setFar] = useState(false);
  const list = useMemo(
    () => ({
      innerListRef,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => setFar(nativeEvent.contentOffset.y > FAR),
    }),
    [],
  );
  const toTop = () => innerListRef.current?.scrollToOffset({ offset: 0, animated: false });
  return { list, button: <ScrollToTopButton visible={isFar} onPress={toTop} styles={{ container: { bottom } }} /> };
}
