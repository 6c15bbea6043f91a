import { t } from '../../base/texts';
import { useHasBegun } from '../../base/useHasBegun';
import { LoadingOverlay } from '../LoadingOverlay';
import { VantorListWithSearch, type VantorListWithSearchProps } from '../VantorListWithSearch';
import type { SearchColumns } from './findRecords';
import { useColumns } from './useColumns';

export { findRecords, type SearchColumns } from './findRecords';
export { useColumns } from './useColumns';
export { useSearch } from './useSearch';

type ListProps<Item extends object> = Omit<
  VantorListWithSearchProps<Item>,
  'data' | 'propertiesArray' | 'propertiesNames' | 'foundRecordsText' | 'searchPlaceholder' | 'loading' | 'refreshing'
>;

interface SearchScreenProps<Item extends object> extends ListProps<Item> {
  readonly columns: SearchColumns<Item>;
  /** The records that the search has found. */
  readonly found: readonly Item[];
  /** The number of all records, which the user reads. */
  readonly total?: number;
  readonly loading: number | boolean;
  readonly loadingText?: string;
}

const keyOf = (record: object) => String((record as { readonly itemUniqueKey?: unknown }).itemUniqueKey);

/** A screen with a search field, the number of records found, the records, and an overlay while they load. */
export function SearchScreen<Item extends object>({
  columns,
  found,
  total,
  loading,
  loadingText = t('Commons.LoadingData'),
  ListEmptyComponent,
  ...list
}: SearchScreenProps<Item>) {
  const shown = useColumns(columns);
  // While the first records load, their number is unknown.
  const isWaiting = !useHasBegun() || Boolean(loading);
  const isKnown = !isWaiting || found.length > 0 || Boolean(total);
  const count = { foundRecords: found.length, allRecords: total };
  return (
    <>
      <VantorListWithSearch
        keyExtractor={keyOf}
        {...shown}
        {...list}
        ListEmptyComponent={isWaiting ? undefined : ListEmptyComponent}
        data={found}
        loading={isWaiting}
        searchPlaceholder={t('Commons.Search')}
        foundRecordsText={isKnown ? t(total === undefined ? 'Commons.Found' : 'Commons.FoundOf', count) : ' '}
      />
      <LoadingOverlay loading={loading} infoText={loadingText} />
    </>
  );
}
