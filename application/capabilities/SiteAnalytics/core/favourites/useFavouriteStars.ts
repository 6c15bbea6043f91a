import { useCallback } from 'react';
import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import { t } from '../../../../../base/texts';
import { addCustomerFavoriteNodesCollection, deleteCustomerFavoriteNode } from './actions';
import { askAboutFavourites } from './ask';
import { type FavouriteList, favouritesSlice } from './slice';

const text = (name: string, slots = {}) => t(`SiteAnalytics.FavoriteList.${name}`, slots);

/** The marked nodes of a list, and what a press on a star does: it asks, and then changes the mark. */
export function useFavouriteStars({ customerId, report }: FavouriteList) {
  // The marks outlive the screen on which they are changed: the one below shows them too.
  const dispatch = useAppDispatch();
  const favourites = useSlice(favouritesSlice).customer;
  const onPressStar = useCallback(
    (node: string, isFavourite: boolean) => {
      const change = () =>
        isFavourite
          ? deleteCustomerFavoriteNode(customerId, report, node)
          : addCustomerFavoriteNodesCollection(customerId, report, [node]);
      const question = text(isFavourite ? 'DescriptionRemove' : 'DescriptionAdd', { node });
      askAboutFavourites(text('Title'), question, () => void dispatch(change()));
    },
    [dispatch, customerId, report],
  );
  return { favourites, onPressStar };
}
