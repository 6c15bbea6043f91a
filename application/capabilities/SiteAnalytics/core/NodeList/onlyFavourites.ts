import { type Navigation, paramsOf } from '../../../../../base/navigation';

/** The parameter of all screens with a list of nodes. Header and list read it. */
export interface NodeListParams {
  readonly isFavoriteENodeBsFilter?: boolean;
}

type NodeListRoute = 'FindENodeB' | 'FindENodeBForCompare' | 'eNodesSearch';

/** Whether a list of nodes shows only the favourites. */
export const showsOnlyFavourites = (navigation: Navigation): boolean =>
  paramsOf<NodeListRoute>(navigation).isFavoriteENodeBsFilter ?? false;

export const showOnlyFavourites = (navigation: Navigation, isFavoriteENodeBsFilter: boolean) =>
  navigation.setParams<NodeListRoute>({ isFavoriteENodeBsFilter });
