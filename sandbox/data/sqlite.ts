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
/** The engine writes the handle of a new file where it writes the next one, too. So files must be opened one by one. */
let lastOpened: Promise<unknown> = Promise.resolve();

export const quoted = (text: string) => `'${text.replaceAll("'", "''").replaceAll('\0', '')}'`;
export const literal = (value: Value) => (typeof value === 'string' ? quoted(value) : String(value ?? 'NULL'));

/** Chooses the encryption of the phones' databases, SQLCipher 4, for the next file that is opened or attached. */
const CIPHER = `PRAGMA cipher = 'sqlcipher'; PRAGMA legacy = 4;`;

/** An open SQLite file. Wait for each call before the next one. */
export class SqliteFile {
  private constructor(
    private readonly engine: SQLiteAPI,
    private readonly handle: number,
  ) {}

  /** With a key, the file is encrypted like the phones' databases. Rejects when the key is wrong. */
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

  /** After this, no statement can reach another file on this machine. */
  confine(): void {
    this.engine.limit(this.handle, SQLITE_LIMIT_ATTACHED, 0);
  }

  /** Runs several statements without parameters. */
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

  /** Runs one statement for each list of parameters. */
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
