import { createAction, createReducer } from '@reduxjs/toolkit';
import { Logger } from '../../../base/log/Logger';
import type { RouteState } from '../../../base/navigation';
import type {
  CommonDataState,
  LoggedUser,
  ModuleDeployment,
  ModuleInformation,
  ThemeName,
} from '../../../base/session';

export const NAME = 'commonDataState';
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

/** What the store understands. Everybody else dispatches the operations of `commonDataStateActions`. */
export const commonDataStateTypes = {
  UPDATE_ROUTE_STATE: createAction<{ routeState: RouteState }>('commonDataState/UPDATE_ROUTE_STATE'),
  SET_LOGGED_USER: createAction<{ userData: Partial<LoggedUser> }>('commonDataState/SET_LOGGED_USER'),
  UPDATE_PIN: createAction<{ pin: string }>('commonDataState/UPDATE_PIN'),
  SET_USER_LOGGED_ONLINE: createAction<{ isLoggedOnline: boolean }>('commonDataState/SET_USER_LOGGED_ONLINE'),
  SET_USER_LOGGED_OFFLINE: createAction<{ isLoggedOffline: boolean }>('commonDataState/SET_USER_LOGGED_OFFLINE'),
  SET_ACTIVE_MODULE: createAction<{ moduleId: string }>('commonDataState/SET_ACTIVE_MODULE'),
  SET_CONNECTION_CHANGE_HANDLER: createAction<{ isConnectionChangeHandlerSet: boolean }>(
    'commonDataState/SET_CONNECTION_CHANGE_HANDLER',
  ),
  SET_CODE_PUSH_DEPLOYMENTS: createAction<{ deployments: readonly ModuleDeployment[] }>(
    'commonDataState/SET_CODE_PUSH_DEPLOYMENTS',
  ),
  RESET_STATE: createAction('commonDataState/RESET_STATE'),
  LOAD_CODE_PUSH_INFO: createAction<{ appInfo: ModuleInformation }>('commonDataState/LOAD_CODE_PUSH_INFO'),
  SET_AUTH_TOKEN: createAction<Pick<LoggedUser, 'identityToken' | 'identityRefreshToken'>>(
    'commonDataState/SET_AUTH_TOKEN',
  ),
  SET_IDM_GROUPS: createAction<{ idmGroups: readonly string[] }>('commonDataState/SET_IDM_GROUPS'),
  RESET_AFTER_LOGOUT: createAction('commonDataState/RESET_AFTER_LOGOUT'),
  UPDATE_THEME: createAction<{ theme: ThemeName }>('commonDataState/UPDATE_THEME'),
  UPDATE_OFFLINE_MODE: createAction<{ isOfflineMode: boolean }>('commonDataState/UPDATE_OFFLINE_MODE'),
};

const types = commonDataStateTypes;

const withUser = (state: CommonDataState, changes: Partial<LoggedUser>): CommonDataState => ({
  ...state,
  loggedUser: { ...state.loggedUser, ...changes },
});

export const commonDataStateReducer = createReducer<CommonDataState>(initialState, (on) => {
  on.addCase(types.UPDATE_ROUTE_STATE, (state, { payload }) => ({ ...state, routeState: { ...payload.routeState } }));
  on.addCase(types.SET_LOGGED_USER, (state, { payload }) => withUser(state, payload.userData));
  on.addCase(types.UPDATE_PIN, (state, { payload }) => withUser(state, payload));
  on.addCase(types.SET_USER_LOGGED_ONLINE, (state, { payload: { isLoggedOnline } }) => ({
    ...state,
    isLoggedOnline,
    // Whoever signed in online may go on when the network leaves them.
    isLoggedOffline: isLoggedOnline || state.isLoggedOffline,
  }));
  on.addCase(types.SET_USER_LOGGED_OFFLINE, (state, { payload: { isLoggedOffline } }) => {
    log.info(`isLoggedOffline: ${JSON.stringify(isLoggedOffline)}`);
    return { ...state, isLoggedOffline };
  });
  on.addCase(types.SET_ACTIVE_MODULE, (state, { payload }) => ({ ...state, activeModuleId: payload.moduleId }));
  on.addCase(types.SET_CONNECTION_CHANGE_HANDLER, (state, { payload }) => ({ ...state, ...payload }));
  on.addCase(types.SET_CODE_PUSH_DEPLOYMENTS, (state, { payload }) => ({
    ...state,
    codePushDeployments: payload.deployments,
  }));
  on.addCase(types.RESET_STATE, () => initialState);
  on.addCase(types.LOAD_CODE_PUSH_INFO, (state, { payload }) => ({ ...state, currentModuleInfo: payload.appInfo }));
  on.addCase(types.SET_AUTH_TOKEN, (state, { payload }) => withUser(state, payload));
  on.addCase(types.SET_IDM_GROUPS, (state, { payload }) => withUser(state, payload));
  on.addCase(types.RESET_AFTER_LOGOUT, (state) => ({
    ...state,
    loggedUser: NOBODY,
    isLoggedOffline: false,
    isLoggedOnline: false,
  }));
  on.addCase(types.UPDATE_THEME, (state, { payload }) => ({ ...state, theme: payload.theme }));
  on.addCase(types.UPDATE_OFFLINE_MODE, (state, { payload: { isOfflineMode } }) =>
    isOfflineMode === state.isOfflineMode ? state : { ...state, isOfflineMode },
  );
});

/** A user's record before anything personal is known; what belongs to the sign-in itself stays. */
export const withoutPersonalData = ({ identityToken, identityRefreshToken, idmGroups }: LoggedUser): LoggedUser => ({
  ...NOBODY,
  identityToken,
  identityRefreshToken,
  idmGroups,
});
