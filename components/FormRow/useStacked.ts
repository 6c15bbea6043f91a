import { useWindowDimensions } from 'react-native';

/** With larger texts, the words of a label would be broken up beside the field. */
const LARGEST_BESIDE = 1.5;

const STACKED = { row: { flexDirection: 'column' }, cell: { width: '100%' } } as const;

/** Styles that put the label of a row above its field, for those who need large texts. */
export const useStacked = (): Partial<typeof STACKED> =>
  useWindowDimensions().fontScale > LARGEST_BESIDE ? STACKED : {};
