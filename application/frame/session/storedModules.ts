import type { ModuleDeployment } from '../../../base/session';

// Replaced by application/data/modules as soon as that stands.
interface StoredModule {
  readonly name: string;
  readonly deployments?: readonly ModuleDeployment[];
}
export const retrieveStoredApplications = async (): Promise<readonly StoredModule[]> => [];
export const isAvailableOffline = async (_key: string): Promise<boolean> => false;
