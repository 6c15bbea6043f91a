import { featureOf } from '../../../base/capabilities/model';
import { LoginView } from './LoginView';
import { loginSlice } from './slice';

declare module '../../../base/navigation' {
  interface Routes {
    Login: {
      /** The app has just started. */
      readonly fromLoadingScreen?: boolean;
      readonly afterLogout?: boolean;
      /** The user signs in at work. The app then goes back to their screen or opens that route, and runs the action. */
      readonly shouldRouteGoBackAfterLoginSuccess?: boolean;
      readonly routeToAfterLoginSuccess?: string;
      readonly action?: () => unknown;
    };
  }
}

/** Every start opens this screen, so its code is loaded at once. */
export const LoginFeature = featureOf(loginSlice, LoginView);
