import { useWindowDimensions } from 'react-native';

/** In a window with less room for its texts, the words of a label would be broken up beside the field. */
const LEAST_BESIDE = 250;

const STACKED = { row: { flexDirection: 'column' }, cell: { width: '100%' } } as const;

/** Styles that put the label of a row above its field, for those who need large texts or have a small phone. */
export function useStacked(): Partial<typeof STACKED> {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < LEAST_BESIDE ? STACKED : {};
}
