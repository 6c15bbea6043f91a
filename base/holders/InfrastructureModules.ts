import type { UnknownAction } from '@reduxjs/toolkit';
import type { LoggedUser } from '../session';
import type { AppThunk } from '../store';

type Choice = (user?: LoggedUser) => unknown;

/** Hooks by which low-level code reaches the session slice without depending on it. Start-up fills them in. */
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
