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
  readonly columns: SearchColumns;
  /** What the search has left of all records. */
  readonly found: readonly Item[];
  /** How many there are, for the user to know. */
  readonly total?: number;
  readonly loading: number | boolean;
  readonly loadingText?: string;
}

const keyOf = (record: object) => String((record as { readonly itemUniqueKey?: unknown }).itemUniqueKey);

/** A screen to look something up in: a search field, how much it found, the records, and a veil while they load. */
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
  // Nobody knows how many there are while the first ones are on their way.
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
