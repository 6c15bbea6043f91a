import { retrieveStoredApplications } from '../../data/modules';
import type { ProfileDevice } from '../../data/userProfile';
import { initializationLog } from './initializationLog';

/** The installed modules whose databases the server wants generated anew. Never fails. */
export async function getModulesToReinitialize({ modules }: Pick<ProfileDevice, 'modules'>): Promise<string[]> {
  try {
    const due = (modules ?? []).filter(({ initRequired }) => initRequired === true);
    const asked = due.flatMap(({ module }) => module?.id ?? []);
    if (asked.length === 0) return [];
    return (await retrieveStoredApplications(asked)).map(({ id }) => id);
  } catch (error) {
    initializationLog.warn(error);
    return [];
  }
}
