import type { UnknownAction } from '@reduxjs/toolkit';
import type { LoggedUser } from '../session';
import type { AppThunk } from '../store';

type Choice = (user?: LoggedUser) => unknown;

/** Start-up puts functions of the session slice here, for low-level code that must not depend on the slice. */
export const InfrastructureModules = {
  Request: {
    setAuthToken: (_accessToken?: string, _refreshToken?: string): AppThunk | UnknownAction | undefined => undefined,
  },
  DatabaseSyncDataSynchronizer: {
    commonDataState: {
      actions: {
        isLoggedOnline: (_whenOnline?: Choice, _whenOffline?: Choice): AppThunk<unknown> | undefined => undefined,
      },
    },
  },
};

export function setInfrastructureModule(path: string, value: unknown): void {
  if (!path || !value) return;
  const [module = '', slot = ''] = path.split('.');
  const modules: Record<string, Record<string, unknown>> = InfrastructureModules;
  if (Object.hasOwn(modules, module) && modules[module]) modules[module][slot] = value;
}
