import type { Navigation } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { VantorToolbarButton } from '../../../../../components/VantorToolbarButton';
import { showOnlyFavourites, showsOnlyFavourites } from './onlyFavourites';

/** The star in the header of a list of nodes. When it is pressed, the list shows only the favourites. */
export default function FavouritesFilter({ navigation }: { readonly navigation: Navigation }) {
  const isOn = showsOnlyFavourites(navigation);
  return (
    <VantorToolbarButton
      iconName={isOn ? 'star' : 'star-o'}
      contentDescription={t('SiteAnalytics.FavoriteList.Title')}
      onPress={() => showOnlyFavourites(navigation, !isOn)}
    />
  );
}
