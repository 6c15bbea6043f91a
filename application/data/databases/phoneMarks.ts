import type { Database, Statement } from '../../../device/sqlite';
import { listed, type Tables } from './rows';

interface Mark {
  readonly columns: readonly string[];
  readonly where: string;
  /** A condition that the row in the new file must meet. */
  readonly onlyIf?: string;
}

/** What only the phone writes into rows that the server knows: that something was refused, or that the user deleted it. */
const MARKS: readonly Mark[] = [
  {
    columns: ['cust_error_status', 'cust_error_message'],
    where: "cust_error_status <> '' OR cust_error_message <> ''",
  },
  { columns: ['req_status'], where: "req_status = 'DELETED'", onlyIf: "req_status = 'PENDING'" },
];

/** The statements that write these marks into a new file, which has the rows as the server knows them. */
export async function phoneMarks(old: Database, tables: Tables): Promise<Statement[]> {
  const statements: Statement[] = [];
  for (const [table, known] of tables) {
    // An order that was made elsewhere has a number, but not always a correlation id.
    const keys = table === 'request' ? ['user_def22', 'request_id'] : ['user_def22'];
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
