import type { FeatureBundle } from '../../base/capabilities/model';
import { lazyScreen } from '../../base/lazyScreen';
import * as actions from './actions';
import { NAME, reducer } from './slice';

export type { AutocompleteParams } from './AutocompleteInputView';
export { setRowSource } from './rowSource';

export const AutocompleteInputFeature: FeatureBundle & { readonly actions: typeof actions } = {
  NAME,
  View: lazyScreen(() => import('./AutocompleteInputView')),
  reducer,
  actions,
};
