import { useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { Navigation } from '../../../base/navigation';
import { useEachShowing } from '../../../base/useEachShowing';
import { headerRoom } from '../../../components/layout/noticeRoom';

/** Tells how high the header is while its screen is in front. Answers what the header calls when it is laid out. */
export function useHeaderRoom(navigation: Navigation) {
  const height = useRef(0);
  const tell = () => {
    if (height.current && navigation.isFocused()) headerRoom.take(height.current);
  };
  useEachShowing(navigation, tell);
  return ({ nativeEvent }: LayoutChangeEvent): void => {
    height.current = nativeEvent.layout.height;
    tell();
  };
}
