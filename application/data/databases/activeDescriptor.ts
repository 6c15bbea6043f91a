import type { DatabaseDescriptor } from './DatabaseDescriptor';

let active: Partial<DatabaseDescriptor> = {};

/** The database that `DataAccess.sql` works on; an empty record until somebody has signed in. */
export const getActiveDb = (): Partial<DatabaseDescriptor> => ({ ...active });

/** The same, but fails until somebody has signed in. */
export function requireActiveDb(): DatabaseDescriptor {
  const { name, key = '' } = active;
  if (!name) throw new Error('No module database is active: nobody has signed in yet');
  return { name, location: 'default', key };
}

export const activate = (descriptor: DatabaseDescriptor): void => {
  active = { ...descriptor };
};
