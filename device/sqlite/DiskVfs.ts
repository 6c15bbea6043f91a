import * as SQLite from '@journeyapps/wa-sqlite/src/sqlite-constants.js';
import type { BlockFile, BlockFiles } from '../disk/BlockFiles';

/** What this app uses of the engine's WebAssembly module. */
export interface EngineModule {
  HEAPU8: Uint8Array;
  UTF8ToString(pointer: number): string;
  _sqlite3_malloc(bytes: number): number;
  _sqlite3_free(pointer: number): void;
  _sqlite3_exec(database: number, sql: number, callback: number, argument: number, message: number): number;
  _sqlite3_changes(database: number): number;
  _sqlite3_last_insert_rowid(database: number): number | bigint;
  _sqlite3_errmsg(database: number): number;
  _sqlite3_step(statement: number): number;
  _sqlite3_column_type(statement: number, column: number): number;
  _sqlite3_column_text(statement: number, column: number): number;
}

const UNSIGNED = 2 ** 32;

/** The engine passes 64 bits as two signed halves. */
const wide = (low: number, high: number): number => high * UNSIGNED + (low >>> 0);

/** Lets the engine work on the files of the virtual disk. Their content must be in memory. */
export class DiskVfs implements SQLiteVFS {
  readonly name = 'disk';
  readonly mxPathname = 512;
  private readonly open = new Map<number, { readonly file: BlockFile; readonly temporary: boolean }>();
  private temporaryFiles = 0;

  constructor(
    private readonly module: EngineModule,
    private readonly files: BlockFiles,
  ) {}

  close(): void {}
  isReady = (): boolean => true;
  hasAsyncMethod = (): boolean => false;

  xOpen(_vfs: number, name: number, id: number, flags: number, flagsOut: number): number {
    // The engine gives no name to a file that only it needs.
    const path = name ? this.module.UTF8ToString(name) : `/engine/${++this.temporaryFiles}`;
    const file = this.files.get(path) ?? (flags & SQLite.SQLITE_OPEN_CREATE ? this.files.create(path) : undefined);
    if (!file) return SQLite.SQLITE_CANTOPEN;
    this.open.set(id, { file, temporary: Boolean(flags & SQLite.SQLITE_OPEN_DELETEONCLOSE) });
    this.answer(flagsOut, flags);
    return SQLite.SQLITE_OK;
  }

  xClose(id: number): number {
    const opened = this.open.get(id);
    this.open.delete(id);
    if (opened?.temporary) this.files.remove(opened.file.path);
    return SQLite.SQLITE_OK;
  }

  xDelete(_vfs: number, name: number): number {
    const path = this.module.UTF8ToString(name);
    if (!this.files.get(path)) return SQLite.SQLITE_IOERR_DELETE_NOENT;
    this.files.remove(path);
    return SQLite.SQLITE_OK;
  }

  xAccess(_vfs: number, name: number, _flags: number, existsOut: number): number {
    this.answer(existsOut, this.files.get(this.module.UTF8ToString(name)) ? 1 : 0);
    return SQLite.SQLITE_OK;
  }

  xFullPathname(_vfs: number, name: number, size: number, pathOut: number): number {
    const path = this.module.HEAPU8.subarray(name, this.module.HEAPU8.indexOf(0, name) + 1);
    if (path.length > size) return SQLite.SQLITE_CANTOPEN;
    this.module.HEAPU8.set(path, pathOut);
    return SQLite.SQLITE_OK;
  }

  /** The engine makes salts and keys of this. */
  xRandomness(_vfs: number, size: number, bytesOut: number): number {
    this.module.HEAPU8.set(crypto.getRandomValues(new Uint8Array(size)), bytesOut);
    return size;
  }

  xRead(id: number, data: number, size: number, low: number, high: number): number {
    const into = this.module.HEAPU8.subarray(data, data + size);
    const read = this.files.read(this.fileOf(id), into, wide(low, high));
    if (read === size) return SQLite.SQLITE_OK;
    into.fill(0, read);
    return SQLite.SQLITE_IOERR_SHORT_READ;
  }

  xWrite(id: number, data: number, size: number, low: number, high: number): number {
    this.files.write(this.fileOf(id), this.module.HEAPU8.subarray(data, data + size), wide(low, high));
    return SQLite.SQLITE_OK;
  }

  xTruncate(id: number, low: number, high: number): number {
    this.files.truncate(this.fileOf(id), wide(low, high));
    return SQLite.SQLITE_OK;
  }

  xFileSize(id: number, sizeOut: number): number {
    const { size } = this.fileOf(id);
    this.answer(sizeOut, size);
    this.answer(sizeOut + 4, Math.floor(size / UNSIGNED));
    return SQLite.SQLITE_OK;
  }

  // The disk stores each change as a whole, and each file has one connection: no need to flush or lock.
  xSync = (): number => SQLite.SQLITE_OK;
  xLock = (): number => SQLite.SQLITE_OK;
  xUnlock = (): number => SQLite.SQLITE_OK;

  xCheckReservedLock(_id: number, lockedOut: number): number {
    this.answer(lockedOut, 0);
    return SQLite.SQLITE_OK;
  }

  xGetLastError = (): number => SQLite.SQLITE_OK;
  xFileControl = (): number => SQLite.SQLITE_NOTFOUND;
  xSectorSize = (): number => 4096;
  xDeviceCharacteristics = (): number => 0;

  private fileOf(id: number): BlockFile {
    const opened = this.open.get(id);
    if (!opened) throw new Error('The engine asked for a file that it had closed');
    return opened.file;
  }

  private answer(pointer: number, value: number): void {
    const { buffer, byteOffset } = this.module.HEAPU8;
    new DataView(buffer, byteOffset).setUint32(pointer, value % UNSIGNED, true);
  }
}
