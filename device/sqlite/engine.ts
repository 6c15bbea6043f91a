import {
  Factory,
  SQLITE_DONE,
  SQLITE_NULL,
  SQLITE_OPEN_CREATE,
  SQLITE_OPEN_READWRITE,
  SQLITE_ROW,
  SQLITE_TEXT,
} from '@journeyapps/wa-sqlite';
import startModule from '@journeyapps/wa-sqlite/dist/mc-wa-sqlite.mjs';
import type { BlockFiles } from '../disk/BlockFiles';
import { type Connection, changesRows } from './Connection';
import type { Row, SqlValue } from './contract';
import { DiskVfs, type EngineModule } from './DiskVfs';

/** The engine's binary: an address to fetch it from, or its bytes. */
export type EngineBinary = string | Uint8Array;

export interface Engine {
  /** The file must be in memory, and so must its journal if there is one. */
  open(path: string, create: boolean): Promise<Connection>;
}

/** SQLite with SQLCipher's file format, on the files of a virtual disk. */
export async function startEngine(files: BlockFiles, binary: EngineBinary): Promise<Engine> {
  const module: EngineModule = await startModule(
    typeof binary === 'string' ? { locateFile: () => binary } : { wasmBinary: binary },
  );
  const sqlite = Factory(module);
  const vfs = new DiskVfs(module, files);
  sqlite.vfs_register(vfs, false);

  const errorOf = (database: number) => new Error(module.UTF8ToString(module._sqlite3_errmsg(database)));

  const execute = (database: number, sql: string) => {
    const text = new TextEncoder().encode(sql);
    const pointer = module._sqlite3_malloc(text.length + 1);
    try {
      module.HEAPU8.set(text, pointer);
      module.HEAPU8[pointer + text.length] = 0;
      if (module._sqlite3_exec(database, pointer, 0, 0, 0)) {
        throw errorOf(database);
      }
    } finally {
      module._sqlite3_free(pointer);
    }
  };

  // The library would look for the end of a text byte by byte, and a long list comes as one text of a megabyte.
  const decoder = new TextDecoder();
  const textAt = (pointer: number) =>
    decoder.decode(module.HEAPU8.subarray(pointer, module.HEAPU8.indexOf(0, pointer)));

  // Nearly all values are texts, and the library's own way to read one takes many times as long.
  const valueAt = (statement: number, column: number): SqlValue => {
    const type = module._sqlite3_column_type(statement, column);
    if (type === SQLITE_TEXT) return textAt(module._sqlite3_column_text(statement, column));
    if (type === SQLITE_NULL) return null;
    const value = sqlite.column(statement, column) as SqlValue;
    // The engine's memory changes with its next step, so bytes are copied.
    return value instanceof Uint8Array ? value.slice() : value;
  };

  const readRows = async (database: number, sql: string, parameters: readonly SqlValue[]) => {
    const rows: Row[] = [];
    for await (const statement of sqlite.statements(database, sql)) {
      sqlite.bind_collection(statement, [...parameters]);
      const columns = sqlite.column_names(statement);
      let result = module._sqlite3_step(statement);
      for (; result === SQLITE_ROW; result = module._sqlite3_step(statement)) {
        const row: Record<string, SqlValue> = {};
        columns.forEach((column, index) => {
          row[column] = valueAt(statement, index);
        });
        rows.push(row);
      }
      if (result !== SQLITE_DONE) throw errorOf(database);
    }
    return rows;
  };

  return {
    open: async (path, create) => {
      const flags = SQLITE_OPEN_READWRITE | (create ? SQLITE_OPEN_CREATE : 0);
      const database = await sqlite.open_v2(path, flags, `multipleciphers-${vfs.name}`);
      execute(database, "PRAGMA cipher = 'sqlcipher'; PRAGMA legacy = 4");
      return {
        run: async (sql, parameters) => {
          const rows = await readRows(database, sql, parameters);
          const changes = changesRows(sql);
          const rowsAffected = changes.rows ? module._sqlite3_changes(database) : 0;
          const insertId =
            changes.inserts && rowsAffected ? Number(module._sqlite3_last_insert_rowid(database)) : undefined;
          return { rows, rowsAffected, insertId };
        },
        execute: async (sql) => execute(database, sql),
        close: async () => {
          await sqlite.close(database);
        },
      };
    },
  };
}
