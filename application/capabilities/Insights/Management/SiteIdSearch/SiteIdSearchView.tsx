import { useCallback, useEffect, useMemo } from 'react';
import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { findRecords, type SearchColumns, SearchScreen } from '../../../../../components/SearchScreen';
import { VantorFooterButton } from '../../../../../components/VantorFooterButton';
import { VantorStyledFooter } from '../../../../../components/VantorStyledFooter';
import { INSIGHTS_EVENT_CATEGORY } from '../core/managementCockpitConstants';
import { ReportFailure } from '../core/ReportFailure';
import { useScreenTurn } from '../core/screenTurn';
import { fetchSiteIds, onChangeSearchText, onCheckboxPressed, resetStateToInitial } from './actions';
import { type SiteIdEntry, siteIdSlice } from './slice';

const COLUMNS: SearchColumns<SiteIdEntry> = { siteId: 'ManagementCockpit.Commons.SiteIdSearch.SiteId' };

/** Lets the user choose among the sites from which a customer has returned something. */
export default function SiteIdSearchView({ navigation }: ScreenProps) {
  const given = paramsOf<'SiteIdSearch'>(navigation);
  useScreenTurn(given.orientationLocked ? 'free' : undefined);
  const dispatch = useAppDispatch();
  const { items, selectedItems, searchText, errors, loading } = useSlice(siteIdSlice);
  const { customer, siteIdsArray } = given;
  const load = useCallback(
    () => dispatch(fetchSiteIds(customer, siteIdsArray ?? [])),
    [dispatch, customer, siteIdsArray],
  );
  useEffect(() => {
    void load();
    return () => {
      dispatch(resetStateToInitial());
    };
  }, [dispatch, load]);

  const found = useMemo(() => {
    const checked = new Set(selectedItems.map(({ itemUniqueKey }) => itemUniqueKey));
    const entries = findRecords(items, COLUMNS, searchText);
    return entries.map((entry) => ({ ...entry, checked: checked.has(entry.itemUniqueKey) }));
  }, [items, selectedItems, searchText]);

  if (errors.length) return <ReportFailure errors={errors} loading={loading} onRefresh={load} />;
  const toggle = ({ siteId, itemUniqueKey }: (typeof found)[number]) =>
    dispatch(onCheckboxPressed({ siteId, itemUniqueKey }));
  const select = () => {
    dispatch(given.onSelectItemInSiteIdSearchAction(selectedItems.map(({ siteId }) => siteId)));
    navigation.goBack();
  };
  return (
    <>
      <SearchScreen
        columns={COLUMNS}
        found={found}
        total={items.length}
        loading={Number(loading)}
        searchTextValue={searchText}
        onChangeSearchText={(text) => dispatch(onChangeSearchText(text))}
        showCheckboxes
        onPress={toggle}
        onPressCheckbox={toggle}
      />
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          text={t('Commons.Select')}
          trackingCategory={INSIGHTS_EVENT_CATEGORY}
          disabled={loading || selectedItems.length === 0}
          action={select}
        />
      </VantorStyledFooter>
    </>
  );
}
