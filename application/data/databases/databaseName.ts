/**
 * The file name of a user's database of one module. The ids come from the server, and this name decides which file is
 * opened, replaced or deleted: an id that leads out of the databases' folder is refused.
 */
export function databaseName(user: string, moduleId: string): string {
  for (const id of [user, moduleId]) {
    if (/[/\\\0]|\.\./.test(id)) throw new Error(`Not an id that a database can be named by: ${JSON.stringify(id)}`);
  }
  return `${user}_${moduleId}.db`;
}

export const userOfDatabase = (name = ''): string => name.slice(0, Math.max(0, name.lastIndexOf('_')));
