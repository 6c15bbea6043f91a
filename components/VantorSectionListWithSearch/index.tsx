import { SearchedList, type VantorListWithSearchProps } from '../VantorListWithSearch/SearchedList';

/** Records with a `parent` are listed below their head. The head can select all of them. */
export const VantorSectionListWithSearch = <Item extends object>(props: VantorListWithSearchProps<Item>) => (
  <SearchedList {...props} withSections />
);
