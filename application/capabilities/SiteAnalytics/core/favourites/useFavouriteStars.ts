import { useCallback } from 'react';
import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import { t } from '../../../../../base/texts';
import { addCustomerFavoriteNodesCollection, deleteCustomerFavoriteNode } from './actions';
import { askAboutFavourites } from './ask';
import { type FavouriteList, favouritesSlice } from './slice';

const text = (name: string, slots = {}) => t(`SiteAnalytics.FavoriteList.${name}`, slots);

/** The marked nodes of a list, and a function for a press on a star: it asks the user, then changes the mark. */
export function useFavouriteStars({ customerId, report }: FavouriteList) {
  // The screen below shows the marks, too. So they change even if this screen is closed meanwhile.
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
