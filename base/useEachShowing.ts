import { useEffect, useRef } from 'react';
import type { Navigation } from './navigation';

/**
 * Does something each time the screen comes into view, its first showing included. A screen whose code is loaded first
 * comes too late for the event of its first showing, another one hears it: either way it is done once.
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
