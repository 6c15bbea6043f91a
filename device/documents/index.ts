import { files } from '../files';
import { oneByOne } from '../oneByOne';
import { type Database, openDatabase } from '../sqlite';
import type { Document, DocumentCollection, Query, Stored, Update } from './contract';
import { counting, selection } from './selection';
import { TABLES } from './tables';

export type * from './contract';

const DEFAULT_COLLECTION = 'default';

export const DOCUMENTS_FILE = `${files.folders.documents}/documents.db`;

async function open(): Promise<Database> {
  const database = await openDatabase({ path: DOCUMENTS_FILE, create: true });
  await database.script(TABLES);
  return database;
}

let opening: Promise<Database> | undefined;

function opened(): Promise<Database> {
  opening ??= open().catch((error) => {
    opening = undefined;
    throw error;
  });
  return opening;
}

/** At the first start there is nothing to find. A browser need not load the database engine to learn that. */
const isEmpty = async (): Promise<boolean> => !opening && !(await files.exists(DOCUMENTS_FILE));

const inTurn = oneByOne();

/** A change reads first and then writes. Nothing may happen in between. */
const changing = <Result>(work: (database: Database) => Promise<Result>): Promise<Result> =>
  inTurn(async () => work(await opened()));

const bodyOf = ({ _id, ...fields }: Document): string => JSON.stringify(fields);

const withField = (document: Document, [name = '', ...deeper]: readonly string[], value: unknown): Document => ({
  ...document,
  [name]: deeper.length ? withField((document[name] ?? {}) as Document, deeper, value) : value,
});

const isSetting = (update: Update): update is { readonly $set: Readonly<Record<string, unknown>> } => '$set' in update;

const updated = (document: Document, update: Update): Document =>
  isSetting(update)
    ? Object.entries(update.$set).reduce(
        (changed, [field, value]) => withField(changed, field.split('.'), value),
        document,
      )
    : update;

function collectionNamed(collection: string): DocumentCollection {
  const select = async (database: Database, query: Query, options: Parameters<typeof selection>[2]) => {
    const { sql, parameters } = selection(collection, query, options);
    const { rows } = await database.run(sql, parameters);
    return rows.map(({ id, body }) => ({ ...JSON.parse(String(body)), _id: String(id) }) as Stored<Document>);
  };

  const insert: DocumentCollection['insert'] = (document) =>
    changing(async (database) => {
      const body = bodyOf(document as Document);
      const { insertId } = await database.run('INSERT INTO documents (collection, body) VALUES (?, ?)', [
        collection,
        body,
      ]);
      return { ...document, _id: String(insertId) };
    });

  return {
    insert,
    find: async <Shape>(query: Query = {}, options = {}, projection = {}) => {
      const found = (await isEmpty()) ? [] : await select(await opened(), query, options);
      const dropped = Object.keys(projection);
      if (dropped.length === 0) return found as Stored<Shape>[];
      return found.map(
        (document) =>
          Object.fromEntries(Object.entries(document).filter(([name]) => !dropped.includes(name))) as Stored<Shape>,
      );
    },
    count: async (query = {}) => {
      if (await isEmpty()) return 0;
      const { sql, parameters } = counting(collection, query);
      const { rows } = await (await opened()).run(sql, parameters);
      return Number(rows[0]?.count);
    },
    update: async (query, update, { multi = false, upsert = false } = {}) => {
      const changed = await changing(async (database) => {
        const matches = await select(database, query, multi ? {} : { limit: 1 });
        await database.transaction(
          matches.map((document) => ({
            sql: 'UPDATE documents SET body = ? WHERE id = ?',
            parameters: [bodyOf(updated(document, update)), document._id],
          })),
        );
        return matches.length;
      });
      if (changed > 0 || !upsert) return changed;
      await insert(updated({}, update));
      return 1;
    },
    remove: (query, multi = false) =>
      changing(async (database) => {
        const { sql, parameters } = selection(collection, query, multi ? {} : { limit: 1 });
        const ids = sql.replace('SELECT id, body', 'SELECT id');
        return (await database.run(`DELETE FROM documents WHERE id IN (${ids})`, parameters)).rowsAffected;
      }),
  };
}

/** Removed documents can still be read in the file until something else is written there. This erases them. */
export const eraseRemoved = (): Promise<void> =>
  changing(async (database) => {
    await database.run('VACUUM');
  });

/** The documents of one collection; without a name those of the default one. */
export const documents = (collection = DEFAULT_COLLECTION): DocumentCollection => collectionNamed(collection);
