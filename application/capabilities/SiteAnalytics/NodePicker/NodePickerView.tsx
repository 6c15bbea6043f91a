import { useCallback } from 'react';
import { useSlice } from '../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { vantorToast } from '../../../../base/utils/vantorToast';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { useLoad, useOpening } from '../../../frame/slices/useOpening';
import { COLLECTION, SITE_ANALYTICS_EVENT_CATEGORY } from '../core/constants';
import { useFavouriteStars } from '../core/favourites/useFavouriteStars';
import { LoadFailure } from '../core/LoadFailure';
import { NodeList } from '../core/NodeList';
import { showsOnlyFavourites } from '../core/NodeList/onlyFavourites';
import { Unavailable } from '../core/Unavailable';
import { fetchENodes } from './actions';
import { nodePickerSlice } from './slice';

const { CLEAR_DATA, markItem } = nodePickerSlice.actions;

export default function NodePickerView({ navigation }: ScreenProps) {
  const { customer, report, onSelect } = paramsOf<'eNodesSearch'>(navigation);
  const dispatch = useOpening(nodePickerSlice, CLEAR_DATA);
  const { items, selectedItems, maxSelectedNodes, hasFailed, loading } = useSlice(nodePickerSlice);
  const { favourites, onPressStar } = useFavouriteStars({ customerId: customer.id, report });
  const load = useCallback(() => void dispatch(fetchENodes(customer, report)), [dispatch, customer, report]);
  useLoad(load);

  const takesMany = report !== COLLECTION.REFRESH_NODE_LIST;
  const select = useCallback(
    (nodes: readonly string[]) => {
      onSelect(nodes);
      navigation.goBack();
    },
    [navigation, onSelect],
  );
  const press = useCallback(
    (node: string) => (takesMany ? dispatch(markItem(node)) : select([node])),
    [dispatch, select, takesMany],
  );
  const selectMarked = () => {
    if (selectedItems.length <= maxSelectedNodes) return select(selectedItems);
    const text = t('SiteAnalytics.ENodeSearch.MaxSelectedWarning', { maxAmount: maxSelectedNodes });
    vantorToast.showCustomToast({ text, duration: 3000 });
  };

  if (hasFailed) return <Unavailable loading={loading} onRefresh={load} />;
  const busy = loading + Number(favourites.loading);
  return (
    <>
      {favourites.error && <LoadFailure height={180} />}
      <NodeList
        nodes={items}
        favourites={favourites.favoriteNodes}
        onlyFavourites={showsOnlyFavourites(navigation)}
        selected={takesMany ? selectedItems : undefined}
        loading={busy}
        onPress={press}
        onPressStar={onPressStar}
      />
      {takesMany && (
        <VantorStyledFooter>
          <VantorFooterButton
            primary
            text={t('Commons.Select')}
            disabled={busy > 0 || selectedItems.length === 0}
            trackingCategory={SITE_ANALYTICS_EVENT_CATEGORY}
            action={selectMarked}
          />
        </VantorStyledFooter>
      )}
    </>
  );
}
