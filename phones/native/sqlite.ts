import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import {
  Factory,
  SQLITE_BLOB,
  SQLITE_DONE,
  SQLITE_NULL,
  SQLITE_OK,
  SQLITE_ROW,
  SQLITE_TEXT,
} from '@journeyapps/wa-sqlite';
import startModule from '@journeyapps/wa-sqlite/dist/mc-wa-sqlite.mjs';
import { DiskVfs, type EngineModule } from '../../device/sqlite/DiskVfs';
import { SharedObject } from '../engine/bridge';
import type { Device } from './Device';
import { pathOf } from './files';
import type { Process } from './Process';
import { mayCountAsReleased } from './released';

type Value = string | number | null | Uint8Array;

/** The engine's functions that only phones need. The browser's databases use the others. */
interface Engine extends EngineModule {
  HEAP32: Int32Array;
  _sqlite3_open_v2(path: number, databaseOut: number, flags: number, vfs: number): number;
  _sqlite3_close_v2(database: number): number;
  _sqlite3_get_autocommit(database: number): number;
  _sqlite3_prepare_v2(database: number, sql: number, length: number, statementOut: number, restOut: number): number;
  _sqlite3_finalize(statement: number): number;
  _sqlite3_reset(statement: number): number;
  _sqlite3_clear_bindings(statement: number): number;
  _sqlite3_bind_parameter_index(statement: number, name: number): number;
  _sqlite3_bind_null(statement: number, index: number): number;
  _sqlite3_bind_int(statement: number, index: number, value: number): number;
  _sqlite3_bind_double(statement: number, index: number, value: number): number;
  _sqlite3_bind_text(statement: number, index: number, text: number, length: number, free: number): number;
  _sqlite3_bind_blob(statement: number, index: number, bytes: number, length: number, free: number): number;
  _sqlite3_column_count(statement: number): number;
  _sqlite3_column_name(statement: number, column: number): number;
  _sqlite3_column_double(statement: number, column: number): number;
  _sqlite3_column_blob(statement: number, column: number): number;
  _sqlite3_column_bytes(statement: number, column: number): number;
}

const READ_WRITE_CREATE = 6;
/** Tells the engine to copy a value that it is given. */
const COPY = -1;
const BINARY = createRequire(__filename).resolve('@journeyapps/wa-sqlite/dist/mc-wa-sqlite.wasm');

/** The native side of the phones' SQLite library. It uses the same engine as the browser's databases. */
export async function sqliteLibrary(device: Device, process: Process) {
  const { files, system: os, faults } = device;
  const engine = (await startModule({ wasmBinary: readFileSync(BINARY) })) as Engine;
  const vfs = new DiskVfs(engine, files);
  Factory(engine).vfs_register(vfs, false);
  const out = engine._sqlite3_malloc(8);

  /** Copies some bytes into the engine's memory for as long as `use` runs. */
  const lend = <Result>(bytes: Uint8Array, use: (pointer: number) => Result): Result => {
    const pointer = engine._sqlite3_malloc(bytes.length + 1);
    engine.HEAPU8.set(bytes, pointer);
    engine.HEAPU8[pointer + bytes.length] = 0;
    try {
      return use(pointer);
    } finally {
      engine._sqlite3_free(pointer);
    }
  };
  const lendText = <Result>(text: string, use: (pointer: number) => Result) => lend(Buffer.from(text), use);
  const handedOut = () => engine.HEAP32[out >> 2] ?? 0;

  /** Checks the engine's answer. Outside of a transaction, the written data is then final. */
  const check = (database: number, result: number, expected: readonly number[] = [SQLITE_OK]): number => {
    if (!expected.includes(result)) throw new Error(engine.UTF8ToString(engine._sqlite3_errmsg(database)));
    if (engine._sqlite3_get_autocommit(database)) files.settle();
    return result;
  };

  const bind = (statement: number, index: number, value: unknown): number => {
    if (value === null || value === undefined) return engine._sqlite3_bind_null(statement, index);
    if (typeof value === 'string') {
      const text = Buffer.from(value);
      return lend(text, (pointer) => engine._sqlite3_bind_text(statement, index, pointer, text.length, COPY));
    }
    if (typeof value === 'object') {
      const blob = Buffer.from(value as Uint8Array);
      return lend(blob, (pointer) => engine._sqlite3_bind_blob(statement, index, pointer, blob.length, COPY));
    }
    // On iPhones the library stores every number as a fraction.
    const isWhole = os === 'android' && Number.isInteger(value) && Math.abs(Number(value)) < 2 ** 31;
    return (isWhole ? engine._sqlite3_bind_int : engine._sqlite3_bind_double)(statement, index, Number(value));
  };

  const columns = <Result>(statement: number, read: (statement: number, column: number) => Result): Result[] =>
    Array.from({ length: engine._sqlite3_column_count(statement) }, (_, column) => read(statement, column));

  const nameAt = (statement: number, column: number) =>
    engine.UTF8ToString(engine._sqlite3_column_name(statement, column));

  const valueAt = (statement: number, column: number): Value => {
    const type = engine._sqlite3_column_type(statement, column);
    if (type === SQLITE_NULL) return null;
    if (type === SQLITE_TEXT) return engine.UTF8ToString(engine._sqlite3_column_text(statement, column));
    if (type !== SQLITE_BLOB) return engine._sqlite3_column_double(statement, column);
    const start = engine._sqlite3_column_blob(statement, column);
    return engine.HEAPU8.slice(start, start + engine._sqlite3_column_bytes(statement, column));
  };

  // At a restart of the app's code, iPhones close its databases. Android forgets to (SQLiteModule.kt).
  if (os === 'ios') process.databases.clear();

  /** Nobody can change a file while another connection reads or changes it. */
  const claim = (database: NativeDatabase, sql: string): void => {
    const others = [...process.databases].filter((one) => one !== database && one.path === database.path);
    const isChange = !/^\s*(SELECT|PRAGMA)\b/i.test(sql);
    if (isChange && others.some(({ isAtWork }) => isAtWork())) throw new Error('database is locked');
  };

  const shared = new Set<string>();

  class NativeDatabase extends SharedObject {
    handle = 0;
    readonly path: string;
    /** Those that have more rows to give. */
    readonly unfinished = new Set<NativeStatement>();
    readonly isAtWork = () => this.unfinished.size > 0 || this.isInTransactionSync();

    constructor(address: string, { useNewConnection = false } = {}) {
      super();
      // iPhones take a path for an address, and leave the "%20" of its blanks as it is (URL+FilePath.swift).
      this.path = os === 'ios' && address.startsWith('/') ? encodeURI(address) : pathOf(address);
      if (os === 'ios' || useNewConnection) return;
      // The second object has the connection of the first, and loses it when that one is collected (JSIContext.kt).
      if (shared.has(this.path)) faults.push(`${this.path} is open twice`);
      shared.add(this.path);
    }

    initSync(): void {
      lendText(this.path, (path) =>
        lendText(`multipleciphers-${vfs.name}`, (name) => engine._sqlite3_open_v2(path, out, READ_WRITE_CREATE, name)),
      );
      this.handle = handedOut();
      process.databases.add(this);
      this.execSync("PRAGMA cipher = 'sqlcipher'; PRAGMA legacy = 4");
    }

    execSync(sql: string): void {
      claim(this, sql);
      check(
        this.handle,
        lendText(sql, (text) => engine._sqlite3_exec(this.handle, text, 0, 0, 0)),
      );
    }

    prepareSync(statement: NativeStatement, sql: string): void {
      claim(this, sql);
      check(
        this.handle,
        lendText(sql, (text) => engine._sqlite3_prepare_v2(this.handle, text, -1, out, 0)),
      );
      statement.handle = handedOut();
      statement.sql = sql;
    }

    isInTransactionSync(): boolean {
      return !engine._sqlite3_get_autocommit(this.handle);
    }

    closeSync(): void {
      engine._sqlite3_close_v2(this.handle);
      process.databases.delete(this);
    }
  }

  class NativeStatement extends SharedObject {
    handle = 0;
    sql = '';

    runSync(database: NativeDatabase, values: object, blobs: object, isList: boolean) {
      engine._sqlite3_reset(this.handle);
      engine._sqlite3_clear_bindings(this.handle);
      for (const [name, value] of Object.entries({ ...values, ...blobs })) {
        const index = isList
          ? Number(name) + 1
          : lendText(name, (text) => engine._sqlite3_bind_parameter_index(this.handle, text));
        check(database.handle, bind(this.handle, index, value));
      }
      const firstRowValues = this.stepSync(database) ?? [];
      const id = Number(engine._sqlite3_last_insert_rowid(database.handle));
      // Android keeps no more than 32 bits of it (SQLiteModule.kt).
      const lastInsertRowId = os === 'android' ? id | 0 : id;
      return { firstRowValues, lastInsertRowId, changes: engine._sqlite3_changes(database.handle) };
    }

    stepSync(database: NativeDatabase): Value[] | null {
      const result = check(database.handle, engine._sqlite3_step(this.handle), [SQLITE_ROW, SQLITE_DONE]);
      if (result === SQLITE_ROW) database.unfinished.add(this);
      else database.unfinished.delete(this);
      return result === SQLITE_ROW ? columns(this.handle, valueAt) : null;
    }

    getAllSync(database: NativeDatabase): Value[][] {
      const rows: Value[][] = [];
      for (let row = this.stepSync(database); row; row = this.stepSync(database)) rows.push(row);
      return rows;
    }

    getColumnNamesSync(): string[] {
      return columns(this.handle, nameAt);
    }

    resetSync(database: NativeDatabase): void {
      database.unfinished.delete(this);
      engine._sqlite3_reset(this.handle);
    }

    finalizeSync(database: NativeDatabase): void {
      database.unfinished.delete(this);
      engine._sqlite3_finalize(this.handle);
    }
  }

  /** The library has nearly every function twice: one answers at once, the other by a promise. */
  function withPromises<Class extends { readonly prototype: object }>(shared: Class): Class {
    const { prototype } = shared;
    for (const name of Object.getOwnPropertyNames(prototype).filter((one) => one.endsWith('Sync'))) {
      Object.defineProperty(prototype, name.replace(/Sync$/, 'Async'), {
        async value(...given: unknown[]) {
          // The first time the statement is refused before it has run, and the second time after that.
          if (this instanceof NativeDatabase) mayCountAsReleased(device, [this.path, name, ...given].join());
          else if (name === 'finalizeSync') mayCountAsReleased(device, `the end of ${this.sql}`, 2);
          const answer = Reflect.get(this, name).apply(this, given);
          process.mayRestart();
          return answer;
        },
      });
    }
    return shared;
  }

  return { NativeDatabase: withPromises(NativeDatabase), NativeStatement: withPromises(NativeStatement) };
}
