import { keyValue } from '../../../device/keyValue';
import { registerModuleInstances } from '../../data/instances';

const DUE_ITEM = 'moduleInstances.due';

/** The server sends changes for registered databases only, so a registration that is due must outlive the app. */
export const noteRegistrationDue = (signum: string): Promise<void> => keyValue.set(DUE_ITEM, signum);

/** The databases of `reinitialized` are new: the server stops asking for them. */
export async function registerInstances(signum: string, reinitialized?: readonly string[]): Promise<void> {
  await noteRegistrationDue(signum);
  await registerModuleInstances(signum, reinitialized);
  await keyValue.remove(DUE_ITEM);
}

/** Makes up for a registration that failed or that the end of the app cut off. */
export async function registerInstancesIfDue(signum: string): Promise<void> {
  if ((await keyValue.get(DUE_ITEM)) === signum) await registerInstances(signum);
}
