import type { Navigation } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { VantorToolbarButton } from '../../../../../components/VantorToolbarButton';
import { showOnlyFavourites, showsOnlyFavourites } from './onlyFavourites';

/** The star in the header of a list of nodes: pressed, the list shows the favourites alone. */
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
