import { useMemo } from 'react';
import { t } from '../../base/texts';
import { LoadingOverlay } from '../LoadingOverlay';
import { VantorListWithSearch, type VantorListWithSearchProps } from '../VantorListWithSearch';
import type { SearchColumns } from './findRecords';

export { findRecords, type SearchColumns } from './findRecords';

type ListProps<Item extends object> = Omit<
  VantorListWithSearchProps<Item>,
  'data' | 'propertiesArray' | 'propertiesNames' | 'foundRecordsText' | 'searchPlaceholder' | 'loading' | 'refreshing'
>;

interface SearchScreenProps<Item extends object> extends ListProps<Item> {
  readonly columns: SearchColumns;
  /** What the search has left of all records. */
  readonly found: readonly Item[];
  /** How many there are, for the user to know. */
  readonly total?: number;
  readonly loading: number;
}

const keyOf = (record: object) => String((record as { readonly itemUniqueKey?: unknown }).itemUniqueKey);

/** A screen to look something up in: a search field, how much it found, the records, and a veil while they load. */
export function SearchScreen<Item extends object>({
  columns,
  found,
  total,
  loading,
  ...list
}: SearchScreenProps<Item>) {
  const [fields, headers] = useMemo(
    () => [
      Object.keys(columns),
      Object.fromEntries(Object.entries(columns).map(([field, header]) => [field, t(header)])),
    ],
    [columns],
  );
  return (
    <>
      <VantorListWithSearch
        keyExtractor={keyOf}
        columnizeThreshold={fields.length}
        {...list}
        data={found}
        propertiesArray={fields}
        propertiesNames={headers}
        loading={loading}
        searchPlaceholder={t('Commons.Search')}
        foundRecordsText={t(total === undefined ? 'Commons.Found' : 'Commons.FoundOf', {
          foundRecords: found.length,
          allRecords: total,
        })}
      />
      <LoadingOverlay loading={loading} infoText={t('Commons.LoadingData')} />
    </>
  );
}
