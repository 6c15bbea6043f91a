import { useSlice } from '../../../base/hooks';
import type { ScreenProps } from '../../../base/navigation';
import { t } from '../../../base/texts';
import { useEachShowing } from '../../../base/useEachShowing';
import { SearchScreen } from '../../../components/SearchScreen';
import { VantorNoDataInformation } from '../../../components/VantorNoDataInformation';
import { WarningNotification } from '../../../components/WarningNotification';
import { useServerChanges } from '../../data/serverChanges';
import { useOpening } from '../../frame/slices/useOpening';
import { onChangeSearchText, onItemPress, onReload } from './actions';
import { syncErrorsListSlice } from './listSlice';
import { COLUMNS } from './syncErrors';

/** Says why the list is empty. When the search found nothing, the search says so itself. */
function emptyWord(all: readonly unknown[], loadingError: boolean) {
  if (all.length > 0) return undefined;
  return <VantorNoDataInformation customWarning={loadingError ? '' : t('SyncErrors.NoErrors')} />;
}

export default function SyncErrorsListView({ navigation }: ScreenProps) {
  const dispatch = useOpening(syncErrorsListSlice, syncErrorsListSlice.actions.RESETSTATE);
  const { loading, loadingError, allSyncErrors, syncErrors, filterVal } = useSlice(syncErrorsListSlice);
  const read = () => void dispatch(onReload());
  // Read again each time the screen appears: the user may have corrected an order, which ends its error.
  useEachShowing(navigation, read);
  useServerChanges(read);
  return (
    <>
      <SearchScreen
        columns={COLUMNS}
        found={syncErrors}
        total={allSyncErrors.length}
        loading={loading}
        loadingText={t('SyncErrors.LoadingMessage')}
        searchTextValue={filterVal}
        onChangeSearchText={(text) => dispatch(onChangeSearchText(text))}
        onPress={(error) => onItemPress(error, navigation)}
        onRefresh={read}
        ListEmptyComponent={emptyWord(allSyncErrors, loadingError)}
      />
      {loadingError && <WarningNotification text={t('SyncErrors.LoadingError')} />}
    </>
  );
}
