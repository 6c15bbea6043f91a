import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSlice } from '../../../../base/hooks';
import type { Navigation, ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { VantorPicker } from '../../../../components/VantorPicker';
import { VantorStyledHeader } from '../../../../components/VantorStyledHeader';
import { useLoad, useOpening } from '../../../frame/slices/useOpening';
import { COLLECTION } from '../core/constants';
import { customerOptions, useBlockedInfo } from '../core/customers/offered';
import { clearCustomer } from '../core/favourites/actions';
import { favouritesSlice } from '../core/favourites/slice';
import { useFavouriteStars } from '../core/favourites/useFavouriteStars';
import { NodeList } from '../core/NodeList';
import { showsOnlyFavourites } from '../core/NodeList/onlyFavourites';
import { Unavailable } from '../core/Unavailable';
import { useSteadyNavigation } from '../core/useSteadyNavigation';
import { type FoundNode, nodeSearchActions } from './actions';
import type { NodeSearchSlice } from './slice';

const layout = StyleSheet.create({ picker: { paddingHorizontal: 16, paddingTop: 8 } });

/** A screen to find a node. `open` opens the node that the user has pressed. */
export function nodeSearchView(slice: NodeSearchSlice, open: (navigation: Navigation, node: FoundNode) => void) {
  const actions = nodeSearchActions(slice);

  return function NodeSearchView({ navigation }: ScreenProps) {
    const dispatch = useOpening(slice, slice.actions.clearAllJobsComparationData);
    useOpening(favouritesSlice, clearCustomer);
    const {
      customers,
      areSomeBlocked,
      areAllBlocked,
      selectedCustomerId = '',
      nodes,
      hasFailed,
      loading,
    } = useSlice(slice);
    useBlockedInfo(areSomeBlocked);
    const { favourites, onPressStar } = useFavouriteStars({
      customerId: selectedCustomerId,
      report: COLLECTION.CPRI,
    });

    const steady = useSteadyNavigation(navigation);
    const load = useCallback(() => {
      // If the user has gone elsewhere, the node does not open.
      const show = (node: FoundNode) => steady.isFocused() && open(steady, node);
      void dispatch(actions.load(show));
    }, [dispatch, steady]);
    useLoad(load);

    const options = useMemo(() => customerOptions(customers), [customers]);
    const customer = customers?.find(({ id }) => id === selectedCustomerId);
    const customerName = customer?.name;
    const openNode = useCallback(
      (enodeB: string) => open(navigation, { enodeB, customerId: selectedCustomerId, customerName }),
      [navigation, selectedCustomerId, customerName],
    );

    const choice = options.length > 1 && (
      <VantorStyledHeader>
        <View style={layout.picker}>
          <VantorPicker
            name="customer"
            contentDescription={t('SiteAnalytics.RequestOnDemand.ChooseCustomer')}
            noInitialValue
            selectedValue={selectedCustomerId}
            selectedLabel={customerName ?? undefined}
            onValueChange={(id) => void dispatch(actions.selectCustomer(String(id)))}
          >
            {options}
          </VantorPicker>
        </View>
      </VantorStyledHeader>
    );

    if (hasFailed || favourites.error) {
      // The nodes of one customer may fail for long. Those of another may be there.
      return (
        <>
          {choice}
          <Unavailable loading={loading} onRefresh={load} />
        </>
      );
    }
    if (customers?.length === 0) {
      const reason = areAllBlocked ? 'JobStatus.CustomersBlockedInfo' : 'RequestOnDemand.NoCustomersAssignedMessage';
      return <Unavailable text={t(`SiteAnalytics.${reason}`)} />;
    }
    return (
      <>
        {choice}
        <NodeList
          nodes={nodes}
          favourites={favourites.favoriteNodes}
          onlyFavourites={showsOnlyFavourites(navigation)}
          loading={loading + Number(favourites.loading)}
          onPress={openNode}
          onPressStar={onPressStar}
        />
      </>
    );
  };
}
