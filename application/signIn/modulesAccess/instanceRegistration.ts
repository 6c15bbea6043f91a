import { keyValue } from '../../../device/keyValue';
import { registerModuleInstances } from '../../data/instances';

const DUE_ITEM = 'moduleInstances.due';

/** The server only sends changes for registered databases, so a registration that is due must survive a restart. */
export const noteRegistrationDue = (signum: string): Promise<void> => keyValue.set(DUE_ITEM, signum);

/** Registers the user's databases. Those of `reinitialized` are new, so the server stops asking for them. */
export async function registerInstances(signum: string, reinitialized?: readonly string[]): Promise<void> {
  await noteRegistrationDue(signum);
  await registerModuleInstances(signum, reinitialized);
  await keyValue.remove(DUE_ITEM);
}

/** Repeats a registration that failed, or that was cut off when the app ended. */
export async function registerInstancesIfDue(signum: string): Promise<void> {
  if ((await keyValue.get(DUE_ITEM)) === signum) await registerInstances(signum);
}
