import type { DatabaseDescriptor } from './DatabaseDescriptor';

let active: Partial<DatabaseDescriptor> = {};

/** The database that `DataAccess.sql` works on; an empty record until somebody has signed in. */
export const getActiveDb = (): Partial<DatabaseDescriptor> => ({ ...active });

export const activate = (descriptor: DatabaseDescriptor): void => {
  active = { ...descriptor };
};
