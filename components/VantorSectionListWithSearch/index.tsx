import { SearchedList, type VantorListWithSearchProps } from '../VantorListWithSearch/SearchedList';

/** Records with a `parent` stand below their head, which can select all of them. */
export const VantorSectionListWithSearch = <Item extends object>(props: VantorListWithSearchProps<Item>) => (
  <SearchedList {...props} withSections />
);
