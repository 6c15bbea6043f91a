import { featureOf } from '../../../base/capabilities/model';
import { LoginView } from './LoginView';
import { loginSlice } from './slice';

/** Every start leads here, so its code is there from the beginning. */
export const LoginFeature = featureOf(loginSlice, LoginView);
