import { featureOf } from '../../../base/capabilities/model';
import { LoginView } from './LoginView';
import { loginSlice } from './slice';

/** Every start opens this screen, so its code is loaded at once. */
export const LoginFeature = featureOf(loginSlice, LoginView);
