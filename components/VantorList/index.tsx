import { RecordList, type VantorListProps } from './RecordList';

export type { ColumnProps, ValueMark } from './columns';
export type { VantorListProps } from './RecordList';
export { getListStyles } from './styles';

/** A list of records. Selecting, sorting and filtering are up to the caller. */
export const VantorList = <Item extends object>(props: VantorListProps<Item>) => (
  <RecordList {...props} withSections={false} />
);
