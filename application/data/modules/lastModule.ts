import { keyValue } from '../../../device/keyValue';

const ACTIVE_MODULE_ITEM = 'activeModuleId';

/** Chooses the active module from the next start on. A module changes with its code, and that takes a restart. */
export const setActiveModuleId = (moduleId: string): Promise<void> => keyValue.set(ACTIVE_MODULE_ITEM, moduleId);

export const lastActiveModuleId = () => keyValue.get(ACTIVE_MODULE_ITEM);
