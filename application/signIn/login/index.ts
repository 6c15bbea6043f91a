import type { FeatureBundle } from '../../../base/capabilities/model';
import { LoginView } from './LoginView';
import { NAME, reducer } from './slice';

/** Every start leads here, so its code is there from the beginning. */
export const LoginFeature: FeatureBundle = { NAME, View: LoginView, reducer };
