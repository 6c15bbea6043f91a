import { useLayoutEffect, useRef, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { SearchScreen } from '../../../../components/SearchScreen';
import { CommonColors } from '../../../../components/theme';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { useRowsOfNow } from '../../../data/rowsOfNow';
import { useOpening } from '../../../frame/slices/useOpening';
import { onChangeSearchText } from '../core/lookup/lookup';
import { RMA_EVENT_CATEGORY } from '../core/rmaConstants';
import { useListSync } from '../onDemandSync/useListSync';
import { fetchDataFromDb, pickUpSearch, submitIds } from './actions';
import type { RmaPickUpRow } from './rows';
import { pickUpSelectionSlice } from './slice';

const { markItem, MARK_ITEMS, RESET_STATE } = pickUpSelectionSlice.actions;

const formattedValues = {
  DueDate: {
    trigger: (_: unknown, { formatted }: RmaPickUpRow) => formatted,
    style: { color: CommonColors.errorRed },
  },
};

function Selection({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { items, results, selectedItems, searchCriteria, loading } = useSlice(pickUpSelectionSlice);
  const { useExistingItemsIfAvailable, menuSubsectionParams } = paramsOf<'RmaSearchForPickUp'>(navigation);
  const synchronise = useListSync();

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
        onRefresh={synchronise}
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

function OwnSelection({ navigation }: ScreenProps) {
  const dispatch = useOpening(pickUpSelectionSlice, RESET_STATE);
  const toMark = useRef(paramsOf<'RmaSearchForPickUp'>(navigation).itemsIdsToSelect);
  useRowsOfNow(navigation, pickUpSelectionSlice, async () => {
    await dispatch(fetchDataFromDb());
    if (toMark.current) dispatch(MARK_ITEMS(toMark.current));
    toMark.current = undefined;
  });
  return <Selection navigation={navigation} />;
}

/** This list lies above another one and shares its rows and marks. The lower one keeps the rows up to date. */
function SharedSelection({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { itemsIdsToSelect } = paramsOf<'RmaSearchForPickUp'>(navigation);
  useLayoutEffect(() => {
    if (itemsIdsToSelect) dispatch(MARK_ITEMS(itemsIdsToSelect));
  }, [dispatch, itemsIdsToSelect]);
  return <Selection navigation={navigation} />;
}

export default function PickUpSelectionView({ navigation }: ScreenProps) {
  const { items } = useSlice(pickUpSelectionSlice);
  const [isShared] = useState(
    Boolean(paramsOf<'RmaSearchForPickUp'>(navigation).useExistingItemsIfAvailable) && items.length > 0,
  );
  return isShared ? <SharedSelection navigation={navigation} /> : <OwnSelection navigation={navigation} />;
}
