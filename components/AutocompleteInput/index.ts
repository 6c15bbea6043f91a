import { type FeatureBundle, featureOf } from '../../base/capabilities/model';
import { lazyScreen } from '../../base/lazyScreen';
import * as actions from './actions';
import { autocompleteSlice } from './slice';

export type { AutocompleteParams } from './AutocompleteInputView';
export { setRowSource } from './rowSource';

export const AutocompleteInputFeature: FeatureBundle & { readonly actions: typeof actions } = {
  ...featureOf(
    autocompleteSlice,
    lazyScreen(() => import('./AutocompleteInputView')),
  ),
  actions,
};
