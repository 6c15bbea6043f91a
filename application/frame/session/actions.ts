import type { RouteState } from '../../../base/navigation';
import type { LoggedUser, ModuleInformation } from '../../../base/session';
import type { AppThunk } from '../../../base/store';
import { callIfFunc } from '../../../base/utils/CallbackUtil';
import { log, commonDataStateTypes as types, withoutPersonalData } from './slice';

export { setCodePushDeployments } from './deployments';

export const updateRouteState = (routeState: RouteState) => types.UPDATE_ROUTE_STATE({ routeState });

export const setUserIdmGroups =
  (idmGroups: readonly string[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!idmGroups.length) log.warn("User doesn't have any IDM group");
    dispatch(types.SET_IDM_GROUPS({ idmGroups }));
  };

export const setAuthToken =
  (identityToken = '', identityRefreshToken = ''): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!identityToken) log.warn("Access token doesn't exist");
    if (!identityRefreshToken) log.warn("Refresh token doesn't exist");
    dispatch(types.SET_AUTH_TOKEN({ identityToken, identityRefreshToken }));
  };

/** Stores the given fields and keeps the others. If they are another user's, nothing personal is kept. */
export const setLoggedUser =
  (data: Partial<LoggedUser>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const held = getState().commonDataState.loggedUser;
    const isAnother = held.signum && data.signum && data.signum !== held.signum;
    const known = isAnother ? withoutPersonalData(held) : held;
    // The last user's session ended without a sign-out: what they typed and read still stands in the screens.
    if (isAnother) dispatch(types.RESET_AFTER_LOGOUT());
    const told = Object.entries(data).filter(([field, value]) => value && Object.hasOwn(known, field));
    dispatch(types.SET_LOGGED_USER({ userData: { ...known, ...Object.fromEntries(told) } }));
  };

export const updatePin = (pin: string) => types.UPDATE_PIN({ pin });

type WhenOnline<Result> = (user: LoggedUser) => Result;
type WhenOffline<Result> = (user?: LoggedUser) => Result;

function choose<Result>(
  isOnline: boolean,
  user: LoggedUser,
  whenOnline?: WhenOnline<Result>,
  whenOffline?: WhenOffline<Result>,
): Result | undefined {
  if (isOnline) return callIfFunc(whenOnline, user) as Result | undefined;
  return callIfFunc(whenOffline, user.signum ? user : undefined) as Result | undefined;
}

/** Calls one of the two, depending on whether the user is signed in online, and answers its result. */
export const isLoggedOnline =
  <Result>(whenOnline?: WhenOnline<Result>, whenOffline?: WhenOffline<Result>): AppThunk<Result | undefined> =>
  (_dispatch, getState) => {
    const { isLoggedOnline: isOnline, loggedUser } = getState().commonDataState;
    return choose(isOnline, loggedUser, whenOnline, whenOffline);
  };

export const setUserLoggedOnline =
  <Result>(
    isOnline: boolean,
    whenOnline?: WhenOnline<Result>,
    whenOffline?: WhenOffline<Result>,
  ): AppThunk<Result | undefined> =>
  (dispatch, getState) => {
    dispatch(types.SET_USER_LOGGED_ONLINE({ isLoggedOnline: isOnline }));
    return choose(isOnline, getState().commonDataState.loggedUser, whenOnline, whenOffline);
  };

export const setUserLoggedOffline = (isLoggedOffline: boolean) => types.SET_USER_LOGGED_OFFLINE({ isLoggedOffline });

export const setConnectionChangeHandler = (isConnectionChangeHandlerSet: boolean) =>
  types.SET_CONNECTION_CHANGE_HANDLER({ isConnectionChangeHandlerSet });

export const setActiveModuleId =
  (moduleId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(types.SET_ACTIVE_MODULE({ moduleId }));
  };

export const resetState = () => types.RESET_STATE();
export const resetAfterLogout = () => types.RESET_AFTER_LOGOUT();
export const loadCodePushInfo = (appInfo: ModuleInformation) => types.LOAD_CODE_PUSH_INFO({ appInfo });

/** Takes the value of the setting "preferences.darkTheme". */
export const updateTheme =
  (isDark: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(types.UPDATE_THEME({ theme: isDark ? 'Dark' : 'Light' }));
  };

export const updateOfflineMode =
  (isOfflineMode: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(types.UPDATE_OFFLINE_MODE({ isOfflineMode }));
  };
