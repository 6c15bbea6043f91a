import type { RouteState } from './navigation';

export type ThemeName = 'Dark' | 'Light';

export interface LoggedUser {
  readonly login: string;
  /** The user id, in upper case. */
  readonly signum: string;
  readonly firstName: string;
  readonly lastName: string;
  readonly email: string;
  readonly phone: string;
  /** The hash of the PIN; never the PIN. */
  readonly pin: string;
  readonly domain: string;
  readonly userType: string;
  readonly identityToken: string;
  readonly identityRefreshToken: string;
  readonly idmGroups: readonly string[];
}

/** One over-the-air code deployment of an application module. */
export interface ModuleDeployment {
  readonly key?: string;
  readonly name?: string;
  readonly default?: boolean;
  readonly static?: boolean;
  readonly test?: boolean;
  readonly downloaded?: boolean;
  readonly OS?: string;
  readonly [more: string]: unknown;
}

export interface ModuleInformation {
  readonly moduleName: string;
  readonly moduleVersion: string;
  readonly buildNumber: string;
  readonly buildVersion: string;
}

/** The slice that the whole app shares: who is signed in, where the user is, whether the network is there. */
export interface CommonDataState {
  readonly routeState: RouteState;
  readonly loggedUser: LoggedUser;
  readonly isLoggedOffline: boolean;
  readonly isLoggedOnline: boolean;
  readonly isConnectionChangeHandlerSet: boolean;
  readonly isOfflineMode: boolean;
  readonly codePushDeployments: readonly ModuleDeployment[];
  readonly activeModuleId: string;
  readonly currentModuleInfo: ModuleInformation;
  readonly theme: ThemeName | undefined;
}
