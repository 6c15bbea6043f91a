import { useMemo, useState } from 'react';
import { findRecords, type SearchColumns } from './findRecords';

/** A search that nobody but its screen needs to know of: the records that are left, and all else for `SearchScreen`. */
export function useSearch<Item extends object>(records: readonly Item[], columns: SearchColumns) {
  const [searchTextValue, onChangeSearchText] = useState('');
  const found = useMemo(() => findRecords(records, columns, searchTextValue), [records, columns, searchTextValue]);
  return { columns, found, total: records.length, searchTextValue, onChangeSearchText };
}
