import { useWindowDimensions } from 'react-native';
import { useEdges } from './useEdges';

/** The part of the window that the phone leaves to the app; see `useEdges`. */
export function useFreeSize() {
  const { width, height } = useWindowDimensions();
  const { top, right, bottom, left } = useEdges();
  return { width: width - left - right, height: height - top - bottom };
}
