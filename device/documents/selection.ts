import type { Statement } from '../sqlite';
import type { FindOptions, Query } from './contract';

/** Where a field lies in the stored JSON. */
const pathTo = (field: string): string =>
  `'$${field
    .split('.')
    .map((name) => `."${name.replaceAll('"', '\\"').replaceAll("'", "''")}"`)
    .join('')}'`;

/** The field as JSON text, which tells 1, "1" and true apart. The indexes use this very expression. */
export const jsonOf = (field: string): string => `body -> ${pathTo(field)}`;
/** The field as a value to sort by. */
export const orderOf = (field: string): string => (field === '_id' ? 'id' : `body ->> ${pathTo(field)}`);

interface Condition {
  readonly sql: string;
  readonly parameters: readonly (string | null)[];
}

const isOperator = (value: unknown, name: string): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.hasOwn(value, name);

const stored = (field: string, value: unknown): string | null =>
  field === '_id' ? String(value) : (JSON.stringify(value) ?? null);

const isMissing = (column: string): Condition => ({ sql: `${column} IS NULL`, parameters: [] });

function isAmong(column: string, field: string, values: readonly unknown[]): Condition {
  const given = values.filter((value) => value !== undefined);
  const sql = `${column} IN (${given.map(() => '?').join(', ')})`;
  return {
    sql: given.length < values.length ? `(${sql} OR ${column} IS NULL)` : sql,
    parameters: given.map((value) => stored(field, value)),
  };
}

function conditionOn(field: string, wanted: unknown): Condition {
  const column = field === '_id' ? 'id' : jsonOf(field);
  if (isOperator(wanted, '$exists')) {
    return wanted.$exists ? { sql: `${column} IS NOT NULL`, parameters: [] } : isMissing(column);
  }
  if (isOperator(wanted, '$in')) return isAmong(column, field, wanted.$in as readonly unknown[]);
  if (isOperator(wanted, '$ne')) return { sql: `${column} <> ?`, parameters: [stored(field, wanted.$ne)] };
  return { sql: `${column} = ?`, parameters: [stored(field, wanted)] };
}

function branch(collection: string, query: Query, ending: string): Condition {
  const conditions = Object.entries(query).map(([field, wanted]) => conditionOn(field, wanted));
  return {
    sql: `SELECT id, body FROM documents WHERE ${['collection = ?', ...conditions.map(({ sql }) => sql)].join(' AND ')}${ending}`,
    parameters: [collection, ...conditions.flatMap(({ parameters }) => parameters)],
  };
}

/**
 * An index gives the first few of a long sorted list at once, but only if every condition is an equality. So each
 * combination of the values of `$in` is a query of its own, and the few answers are then sorted together.
 */
function combinationsOf(query: Query): readonly Query[] {
  const choice = Object.entries(query).find(([, wanted]) => isOperator(wanted, '$in'));
  if (!choice) return [query];
  const [field, wanted] = choice;
  const values = new Set((wanted as { $in: readonly unknown[] }).$in);
  return [...values].flatMap((value) =>
    combinationsOf({ ...query, [field]: value === undefined ? { $exists: false } : value }),
  );
}

export function selection(collection: string, query: Query, { sort = {}, skip = 0, limit }: FindOptions): Statement {
  const order = [
    ...Object.entries(sort).map(([field, direction]) => `${orderOf(field)} ${direction < 0 ? 'DESC' : 'ASC'}`),
    'id',
  ].join(', ');
  if (limit === undefined) {
    const { sql, parameters } = branch(collection, query, ` ORDER BY ${order} LIMIT -1 OFFSET ${Number(skip)}`);
    return { sql, parameters };
  }
  const few = ` ORDER BY ${order} LIMIT ${Number(skip) + Number(limit)}`;
  const branches = combinationsOf(query).map((each) => branch(collection, each, few));
  if (branches.length === 0) return { sql: 'SELECT id, body FROM documents WHERE 0' };
  return {
    sql: `SELECT id, body FROM (${branches.map(({ sql }) => `SELECT * FROM (${sql})`).join(' UNION ALL ')}) ORDER BY ${order} LIMIT ${Number(limit)} OFFSET ${Number(skip)}`,
    parameters: branches.flatMap(({ parameters }) => parameters),
  };
}

export function counting(collection: string, query: Query): Statement {
  const { sql, parameters } = branch(collection, query, '');
  return { sql: sql.replace('SELECT id, body', 'SELECT count(*) AS count'), parameters };
}
