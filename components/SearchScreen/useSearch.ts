import { useMemo, useState } from 'react';
import { findRecords, type SearchColumns } from './findRecords';

/** Searches records for a screen that keeps the text to itself. Gives the properties for `SearchScreen`. */
export function useSearch<Item extends object>(records: readonly Item[], columns: SearchColumns<Item>) {
  const [searchTextValue, onChangeSearchText] = useState('');
  const found = useMemo(() => findRecords(records, columns, searchTextValue), [records, columns, searchTextValue]);
  return { columns, found, total: records.length, searchTextValue, onChangeSearchText };
}
