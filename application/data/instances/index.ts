import { ModuleSynchronizer } from '../modules';
import { encodeModuleId, registerModuleInstances } from './moduleInstances';

export { encodeModuleId, registerModuleInstances };

/** The stored module records and their registration, for whoever needs both. */
export const ModuleRegistry = { ...ModuleSynchronizer, registerModuleInstances, encodeModuleId };
