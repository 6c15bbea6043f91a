import type { FlashListRef } from '@shopify/flash-list';
import { useMemo, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { ScrollToTopButton } from '.';

/** How far a list is scrolled before the way back is worth a button. */
const FAR = 100;

/** Where the button stands on a screen whose footer has one line. */
export const ABOVE_FOOTER = 68;

/** A button over a long list that leads back to its first row, and what the list needs for it. */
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
