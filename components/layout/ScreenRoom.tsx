import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useEdges } from './useEdges';

interface ScreenRoomProps {
  readonly children: ReactNode;
  /** For a screen that fills the whole window and minds its edges itself. */
  readonly isWhole?: boolean;
}

/**
 * Where a screen stands: clear of the phone's buttons, its home bar and its notch, however it is turned. So whatever
 * scrolls or floats in it can be seen and pressed to its end. Only a footer reaches out, under the lower bar.
 */
export function ScreenRoom({ children, isWhole = false }: ScreenRoomProps) {
  const { left, right, bottom } = useEdges();
  const room = isWhole ? undefined : { marginLeft: left, marginRight: right, marginBottom: bottom };
  return <View style={[{ flex: 1 }, room]}>{children}</View>;
}
