import type { Navigation } from '../../../../../base/navigation';

const FILTER = 'isFavoriteENodeBsFilter';

/** Whether a list of nodes shows only the favourites. Header and list read this from the screen's parameters. */
export const showsOnlyFavourites = (navigation: Navigation): boolean => navigation.getParam(FILTER, false);

export const showOnlyFavourites = (navigation: Navigation, isOn: boolean) => navigation.setParams({ [FILTER]: isOn });
