import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import {
  Factory,
  SQLITE_LIMIT_ATTACHED,
  SQLITE_OPEN_CREATE,
  SQLITE_OPEN_READWRITE,
  SQLITE_ROW,
} from '@journeyapps/wa-sqlite';
import createModule from '@journeyapps/wa-sqlite/dist/mc-wa-sqlite.mjs';
import { DiskVfs } from './diskVfs';

export type Value = string | number | null;
export type Row = Readonly<Record<string, Value>>;

const VFS = 'sandbox-disk';

async function startEngine() {
  const file = createRequire(import.meta.url).resolve('@journeyapps/wa-sqlite/dist/mc-wa-sqlite.wasm');
  const module = await createModule({ wasmBinary: readFileSync(file) });
  const engine = Factory(module);
  engine.vfs_register(new DiskVfs(VFS, module), false);
  return engine;
}

let engine: ReturnType<typeof startEngine> | undefined;
/** The engine hands a new file over in a place that the next one overwrites, so files open one after the other. */
let lastOpened: Promise<unknown> = Promise.resolve();

export const quoted = (text: string) => `'${text.replaceAll("'", "''").replaceAll('\0', '')}'`;
export const literal = (value: Value) => (typeof value === 'string' ? quoted(value) : String(value ?? 'NULL'));

/** Names the cipher of the phones' databases, SQLCipher 4, for whatever is opened or attached next. */
const CIPHER = `PRAGMA cipher = 'sqlcipher'; PRAGMA legacy = 4;`;

/** One open SQLite file. Callers do one thing at a time with it. */
export class SqliteFile {
  private constructor(
    private readonly engine: SQLiteAPI,
    private readonly handle: number,
  ) {}

  /** A file with a key is encrypted as the phones' databases are; a wrong key rejects. */
  static async open(path: string, { key, create = true }: { key?: string; create?: boolean } = {}) {
    engine ??= startEngine();
    const flags = SQLITE_OPEN_READWRITE | (create ? SQLITE_OPEN_CREATE : 0);
    const started = await engine;
    const opened = lastOpened.then(() => started.open_v2(path, flags, `multipleciphers-${VFS}`));
    lastOpened = opened.catch(() => {});
    const file = new SqliteFile(started, await opened);
    try {
      if (key !== undefined) await file.script(`${CIPHER} PRAGMA key = ${quoted(key)};`);
      await file.script('PRAGMA temp_store = memory; SELECT count(*) FROM sqlite_master;');
    } catch (error) {
      await file.close();
      throw error;
    }
    return file;
  }

  /** From now on no statement reaches another file of this machine, whoever wrote it. */
  confine(): void {
    this.engine.limit(this.handle, SQLITE_LIMIT_ATTACHED, 0);
  }

  /** Runs any number of statements without parameters. */
  async script(sql: string): Promise<void> {
    await this.engine.exec(this.handle, sql);
  }

  async all<T = Row>(sql: string, parameters: readonly Value[] = []): Promise<T[]> {
    const rows: T[] = [];
    for await (const statement of this.engine.statements(this.handle, sql)) {
      this.engine.bind_collection(statement, [...parameters]);
      const names = this.engine.column_names(statement);
      while ((await this.engine.step(statement)) === SQLITE_ROW) {
        const values = this.engine.row(statement);
        rows.push(Object.fromEntries(names.map((name, index) => [name, values[index]])) as T);
      }
    }
    return rows;
  }

  /** Runs one statement once for each list of parameters. */
  async each(sql: string, lists: Iterable<readonly Value[]>): Promise<void> {
    for await (const statement of this.engine.statements(this.handle, sql)) {
      for (const parameters of lists) {
        this.engine.bind_collection(statement, [...parameters]);
        await this.engine.step(statement);
        await this.engine.reset(statement);
      }
    }
  }

  async transaction<T>(work: () => Promise<T>): Promise<T> {
    await this.script('BEGIN IMMEDIATE');
    try {
      const result = await work();
      await this.script('COMMIT');
      return result;
    } catch (error) {
      await this.script('ROLLBACK').catch(() => {});
      throw error;
    }
  }

  async close(): Promise<void> {
    await this.engine.close(this.handle);
  }
}
