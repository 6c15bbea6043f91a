import { type FeatureBundle, featureOf } from '../../base/capabilities/model';
import { lazyScreen } from '../../base/lazyScreen';
import type { AutocompleteParams } from './AutocompleteInputView';
import * as actions from './actions';
import { autocompleteSlice } from './slice';

declare module '../../base/navigation' {
  interface Routes {
    AutocompleteInput: { readonly autocompleteParams: AutocompleteParams };
  }
}

export type { AutocompleteParams } from './AutocompleteInputView';
export { setRowSource } from './rowSource';

export const AutocompleteInputFeature: FeatureBundle & { readonly actions: typeof actions } = {
  ...featureOf(
    autocompleteSlice,
    lazyScreen(() => import('./AutocompleteInputView')),
  ),
  actions,
};
