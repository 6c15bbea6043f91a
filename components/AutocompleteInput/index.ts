import type { FeatureBundle } from '../../base/capabilities/model';
import { AutocompleteInputView } from './AutocompleteInputView';
import * as actions from './actions';
import { NAME, reducer } from './slice';

export type { AutocompleteParams } from './AutocompleteInputView';
export { setRowSource } from './rowSource';

export const AutocompleteInputFeature: FeatureBundle & { readonly actions: typeof actions } = {
  NAME,
  View: AutocompleteInputView,
  reducer,
  actions,
};
