import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { Logger } from '../../../base/log/Logger';
import type { RouteState } from '../../../base/navigation';
import type {
  CommonDataState,
  LoggedUser,
  ModuleDeployment,
  ModuleInformation,
  ThemeName,
} from '../../../base/session';

export const log = new Logger('CommonDataState');

const NOBODY: LoggedUser = {
  login: '',
  signum: '',
  firstName: '',
  lastName: '',
  email: '',
  phone: '',
  pin: '',
  domain: '',
  userType: '',
  identityToken: '',
  identityRefreshToken: '',
  idmGroups: [],
};

const initialState: CommonDataState = {
  routeState: { routeName: 'Login', params: {}, key: '' },
  loggedUser: NOBODY,
  isLoggedOffline: false,
  isLoggedOnline: false,
  isConnectionChangeHandlerSet: false,
  isOfflineMode: false,
  codePushDeployments: [],
  activeModuleId: '',
  currentModuleInfo: { moduleName: '', moduleVersion: '', buildNumber: '', buildVersion: '' },
  theme: undefined,
};

const withUser = (state: CommonDataState, changes: Partial<LoggedUser>): CommonDataState => ({
  ...state,
  loggedUser: { ...state.loggedUser, ...changes },
});

export const sessionSlice = createSlice({
  name: 'commonDataState',
  initialState,
  reducers: {
    UPDATE_ROUTE_STATE: (state, { payload }: PayloadAction<{ routeState: RouteState }>) => ({
      ...state,
      routeState: { ...payload.routeState },
    }),
    SET_LOGGED_USER: (state, { payload }: PayloadAction<{ userData: Partial<LoggedUser> }>) =>
      withUser(state, payload.userData),
    UPDATE_PIN: (state, { payload }: PayloadAction<{ pin: string }>) => withUser(state, payload),
    SET_USER_LOGGED_ONLINE: (state, { payload: { isLoggedOnline } }: PayloadAction<{ isLoggedOnline: boolean }>) => ({
      ...state,
      isLoggedOnline,
      // Whoever has signed in online may go on without a network.
      isLoggedOffline: isLoggedOnline || state.isLoggedOffline,
    }),
    SET_USER_LOGGED_OFFLINE: (state, { payload: { isLoggedOffline } }: PayloadAction<{ isLoggedOffline: boolean }>) => {
      log.info(`isLoggedOffline: ${JSON.stringify(isLoggedOffline)}`);
      return { ...state, isLoggedOffline };
    },
    SET_ACTIVE_MODULE: (state, { payload }: PayloadAction<{ moduleId: string }>) => ({
      ...state,
      activeModuleId: payload.moduleId,
    }),
    SET_CONNECTION_CHANGE_HANDLER: (
      state,
      { payload }: PayloadAction<Pick<CommonDataState, 'isConnectionChangeHandlerSet'>>,
    ) => ({ ...state, ...payload }),
    SET_CODE_PUSH_DEPLOYMENTS: (state, { payload }: PayloadAction<{ deployments: readonly ModuleDeployment[] }>) => ({
      ...state,
      codePushDeployments: payload.deployments,
    }),
    RESET_STATE: () => initialState,
    LOAD_CODE_PUSH_INFO: (state, { payload }: PayloadAction<{ appInfo: ModuleInformation }>) => ({
      ...state,
      currentModuleInfo: payload.appInfo,
    }),
    SET_AUTH_TOKEN: (state, { payload }: PayloadAction<Pick<LoggedUser, 'identityToken' | 'identityRefreshToken'>>) =>
      withUser(state, payload),
    SET_IDM_GROUPS: (state, { payload }: PayloadAction<{ idmGroups: readonly string[] }>) => withUser(state, payload),
    RESET_AFTER_LOGOUT: (state) => ({ ...state, loggedUser: NOBODY, isLoggedOffline: false, isLoggedOnline: false }),
    UPDATE_THEME: (state, { payload }: PayloadAction<{ theme: ThemeName }>) => ({ ...state, theme: payload.theme }),
    UPDATE_OFFLINE_MODE: (state, { payload: { isOfflineMode } }: PayloadAction<{ isOfflineMode: boolean }>) =>
      isOfflineMode === state.isOfflineMode ? state : { ...state, isOfflineMode },
  },
});

/** The store's own actions. Everybody else dispatches the operations of `commonDataStateActions`. */
export const commonDataStateTypes = sessionSlice.actions;

/** Removes what is personal from a user's record. What belongs to the sign-in itself stays. */
export const withoutPersonalData = ({ identityToken, identityRefreshToken, idmGroups }: LoggedUser): LoggedUser => ({
  ...NOBODY,
  identityToken,
  identityRefreshToken,
  idmGroups,
});
