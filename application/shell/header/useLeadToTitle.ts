import { useRef } from 'react';
import { AccessibilityInfo, Platform, type View } from 'react-native';
import type { Navigation } from '../../../base/navigation';
import { useEachShowing } from '../../../base/useEachShowing';
import { isWindowOpen } from '../../../components/ModalWindow/windowsClosed';

/** A new screen has slid in by then. */
const SLIDING = 600;

/**
 * Leads whoever listens to the phone to the title of each screen that comes into view. Otherwise the screen reader would
 * say nothing, and stay where the last press was. Behind an open window it would be lost.
 */
export function useLeadToTitle(navigation: Navigation) {
  const title = useRef<View>(null);
  useEachShowing(navigation, () => {
    if (Platform.OS === 'web') return;
    setTimeout(() => {
      const isWanted = navigation.isFocused() && !isWindowOpen();
      if (isWanted && title.current) AccessibilityInfo.sendAccessibilityEvent(title.current, 'focus');
    }, SLIDING);
  });
  return title;
}
