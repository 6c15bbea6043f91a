import type { Database, Statement } from '../../../device/sqlite';

const PLAIN = "SELECT sql FROM sqlite_master WHERE type = 'index' AND sql LIKE 'CREATE INDEX %'";

/**
 * The statements that give a new file the indexes of the old one. The server may send it without any, and long lists
 * would then take minutes. Unique indexes stay out: the new file may hold rows that they forbid.
 */
export const indexesOf = async (old: Database): Promise<readonly (readonly Statement[])[]> =>
  (await old.run(PLAIN)).rows.map(({ sql }) => [
    { sql: String(sql).replace('CREATE INDEX', 'CREATE INDEX IF NOT EXISTS') },
  ]);
