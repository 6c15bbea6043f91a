import { SearchedList, type VantorListWithSearchProps } from './SearchedList';

export type { VantorListWithSearchProps } from './SearchedList';
export { getListWithSearchStyles } from './styles';

export const VantorListWithSearch = <Item extends object>(props: VantorListWithSearchProps<Item>) => (
  <SearchedList {...props} withSections={false} />
);
