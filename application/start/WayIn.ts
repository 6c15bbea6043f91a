import { capabilityOf } from '../../base/capabilities/model';
import type { NavigationOptions } from '../../base/navigation';
import type { SliceReducer } from '../../base/store';
import { modalWindowSlice } from '../../components/ModalWindow';
import { commonDataState } from '../frame/session';
import { enTranslations } from '../frame/texts';
import { headerNotificationSlice } from '../shell/header';
import { popupNotificationSlice } from '../shell/popups';
import { FirstAppRunFeature } from '../signIn/firstRun';
import { LoadingViewFeature } from '../signIn/loading';
import { LoginFeature } from '../signIn/login';

const shared = [commonDataState, modalWindowSlice, headerNotificationSlice, popupNotificationSlice];

/** The slices that the whole app reads. */
export const coreSharedReducers: Readonly<Record<string, SliceReducer>> = Object.fromEntries(
  shared.map(({ NAME, reducer }) => [NAME, reducer]),
);

const navigationOptions = (): NavigationOptions => ({ drawerLockMode: 'locked-closed' });

/** Everything that the app needs before the sign-in. Keep it short: each further screen delays every start. */
export const WayIn = capabilityOf({
  // The app opens with the first one.
  screens: {
    LoadingView: { ...LoadingViewFeature, View: LoadingViewFeature.Screen, navigationOptions },
    Login: { ...LoginFeature, navigationOptions },
    FirstAppRunView: { ...FirstAppRunFeature, navigationOptions },
  },
  slices: shared,
  texts: [enTranslations],
});
