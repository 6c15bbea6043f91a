import { useEffect, useRef } from 'react';
import type { Navigation } from './navigation';

/**
 * Calls `onShow` each time the screen comes into view, the first time included. A screen whose code had to be loaded
 * misses the first `focus` event, and others hear it. Either way `onShow` is called once.
 */
export function useEachShowing(navigation: Navigation, onShow: () => unknown): void {
  const newest = useRef(onShow);
  newest.current = onShow;
  useEffect(() => {
    let isShown = false;
    const show = () => {
      if (isShown) return;
      isShown = true;
      newest.current();
    };
    if (navigation.isFocused()) show();
    const stopFocus = navigation.addListener('focus', show);
    const stopBlur = navigation.addListener('blur', () => {
      isShown = false;
    });
    return () => {
      stopFocus();
      stopBlur();
    };
  }, [navigation]);
}
