import type { ReactNode } from 'react';
import { View } from 'react-native';
import { noticeRoom } from './noticeRoom';
import { useEdges } from './useEdges';

interface ScreenRoomProps {
  readonly children: ReactNode;
  /** Set for a screen that fills the whole window and keeps clear of the edges itself. */
  readonly isWhole?: boolean;
}

/**
 * The area of a screen, clear of the phone's buttons, its home bar and its notch, however it is turned. So everything
 * that scrolls or floats can be seen and pressed. Only a footer reaches out of it, under the lower bar. A notice that
 * stays must not lie over the first field either, so the area begins below it.
 */
export function ScreenRoom({ children, isWhole = false }: ScreenRoomProps) {
  const { left, right, bottom } = useEdges();
  const top = noticeRoom.useHeight();
  const room = isWhole ? undefined : { marginTop: top, marginLeft: left, marginRight: right, marginBottom: bottom };
  return <View style={[{ flex: 1 }, room]}>{children}</View>;
}
