import { useEffect, useRef, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { useEachShowing } from '../../../../base/useEachShowing';
import { SearchScreen } from '../../../../components/SearchScreen';
import { CommonColors } from '../../../../components/theme';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { newUuid } from '../../../../device/random';
import { useServerChanges } from '../../../data/serverChanges';
import { onChangeSearchText } from '../core/lookup/lookup';
import { RMA_EVENT_CATEGORY } from '../core/rmaConstants';
import { listSync } from '../onDemandSync/listSync';
import { fetchDataFromDb, pickUpSearch, resetStateToInitial, submitIds } from './actions';
import type { RmaPickUpRow } from './rows';
import { pickUpSelectionSlice } from './slice';

const {
  markItem,
  MARK_ITEMS,
  NAVIGATION_RESET_LATE_UNMOUNT_ERROR_WORKAROUND: takeState,
} = pickUpSelectionSlice.actions;

const formattedValues = {
  DueDate: {
    trigger: (_: unknown, { formatted }: RmaPickUpRow) => formatted,
    style: { color: CommonColors.errorRed },
  },
};

export default function PickUpSelectionView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { items, results, selectedItems, searchCriteria, loading } = useSlice(pickUpSelectionSlice);
  const { useExistingItemsIfAvailable, itemsIdsToSelect, menuSubsectionParams } =
    paramsOf<'RmaSearchForPickUp'>(navigation);
  const [screenId] = useState(newUuid);
  // The rows of the same list below are as good, and stay its own.
  const [isGuest] = useState(Boolean(useExistingItemsIfAvailable) && items.length > 0);
  const toMark = useRef(itemsIdsToSelect);

  useEffect(() => {
    if (!isGuest) dispatch(takeState({ navigationResetLateUnmountErrorWorkaround: screenId }));
    listSync.registerListener(screenId);
    return () => {
      listSync.unregisterListener(screenId);
      dispatch(resetStateToInitial(screenId));
    };
  }, [dispatch, screenId, isGuest]);
  useEachShowing(navigation, async () => {
    if (!isGuest) await dispatch(fetchDataFromDb());
    if (toMark.current) dispatch(MARK_ITEMS(toMark.current));
    toMark.current = undefined;
  });
  useServerChanges(() => dispatch(fetchDataFromDb()));

  const mark = (item: RmaPickUpRow) => dispatch(markItem({ item }));
  const open = ({ RmaNumberColumn: requestId }: RmaPickUpRow) =>
    navigation.navigate('DetailsRma', { requestId, menuSubsectionParams });

  return (
    <>
      <SearchScreen
        columns={pickUpSearch.columns}
        found={results}
        total={items.length}
        loading={loading}
        formattedValues={formattedValues}
        searchTextValue={searchCriteria}
        onChangeSearchText={(text) => dispatch(onChangeSearchText(pickUpSearch, text))}
        showCheckboxes
        onPressCheckbox={mark}
        onPress={useExistingItemsIfAvailable ? mark : open}
        onRefresh={() => void dispatch(listSync.fetchAllData())}
      />
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          text={t('Commons.Select')}
          disabled={selectedItems.length === 0 || loading > 0}
          trackingCategory={RMA_EVENT_CATEGORY}
          action={() => dispatch(submitIds(navigation))}
        />
      </VantorStyledFooter>
    </>
  );
}
