import type { Database, Statement } from '../../../device/sqlite';
import { keysOf, MARKS } from './returns';
import { listed, type Tables } from './rows';

/** The statements that write the phone's own marks into a new file, which has the rows as the server knows them. */
export async function phoneMarks(old: Database, tables: Tables): Promise<Statement[]> {
  const statements: Statement[] = [];
  for (const [table, known] of tables) {
    const keys = keysOf(table);
    for (const { columns, where, onlyIf = 'TRUE' } of MARKS) {
      if (![...columns, ...keys].every((column) => known.includes(column))) continue;
      const { rows } = await old.run(`SELECT ${listed([...columns, ...keys])} FROM "${table}" WHERE ${where}`);
      const changes = columns.map((column) => `${column} = ?`).join(', ');
      for (const row of rows) {
        // All of them must match: an order that has got its number meanwhile is no longer refused.
        const given = keys.filter((each) => row[each]);
        if (given.length === 0) continue;
        const isMeant = given.map((each) => `${each} = ?`).join(' AND ');
        const values = [...columns, ...given].map((column) => row[column]);
        statements.push({ sql: `UPDATE "${table}" SET ${changes} WHERE ${isMeant} AND ${onlyIf}`, parameters: values });
      }
    }
  }
  return statements;
}
