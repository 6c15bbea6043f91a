import {
  closeSync,
  constants,
  existsSync,
  fstatSync,
  ftruncateSync,
  openSync,
  readSync,
  rmSync,
  writeSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { FacadeVFS } from '@journeyapps/wa-sqlite/src/FacadeVFS.js';
import {
  SQLITE_CANTOPEN,
  SQLITE_IOERR_SHORT_READ,
  SQLITE_OK,
  SQLITE_OPEN_CREATE,
  SQLITE_OPEN_DELETEONCLOSE,
} from '@journeyapps/wa-sqlite/src/sqlite-constants.js';

interface OpenFile {
  readonly descriptor: number;
  readonly path: string;
  readonly passing: boolean;
}

/** Lets SQLite use the files of this machine. It does not lock them, so only one process may open a file. */
export class DiskVfs extends FacadeVFS {
  override mxPathname = 1024;
  private readonly open = new Map<number, OpenFile>();

  private descriptor(id: number) {
    const file = this.open.get(id);
    if (!file) throw new Error(`File ${id} is not open`);
    return file.descriptor;
  }

  override jOpen(name: string | null, id: number, flags: number, outFlags: DataView) {
    const path = name ?? join(tmpdir(), `sandbox-${process.pid}-${id}-${Date.now()}`);
    const create = flags & SQLITE_OPEN_CREATE ? constants.O_CREAT : 0;
    try {
      const descriptor = openSync(path, constants.O_RDWR | create, 0o600);
      this.open.set(id, { descriptor, path, passing: (flags & SQLITE_OPEN_DELETEONCLOSE) !== 0 });
    } catch {
      return SQLITE_CANTOPEN;
    }
    outFlags.setInt32(0, flags, true);
    return SQLITE_OK;
  }

  override jClose(id: number) {
    const file = this.open.get(id);
    if (!file) return SQLITE_OK;
    this.open.delete(id);
    closeSync(file.descriptor);
    if (file.passing) rmSync(file.path, { force: true });
    return SQLITE_OK;
  }

  override jRead(id: number, target: Uint8Array, offset: number) {
    const bytes = target.subarray();
    const count = readSync(this.descriptor(id), bytes, 0, bytes.length, offset);
    if (count === bytes.length) return SQLITE_OK;
    bytes.fill(0, count);
    return SQLITE_IOERR_SHORT_READ;
  }

  override jWrite(id: number, source: Uint8Array, offset: number) {
    const bytes = source.subarray();
    writeSync(this.descriptor(id), bytes, 0, bytes.length, offset);
    return SQLITE_OK;
  }

  override jTruncate(id: number, size: number) {
    ftruncateSync(this.descriptor(id), size);
    return SQLITE_OK;
  }

  override jFileSize(id: number, size: DataView) {
    size.setBigInt64(0, BigInt(fstatSync(this.descriptor(id)).size), true);
    return SQLITE_OK;
  }

  override jDelete(path: string) {
    rmSync(path, { force: true });
    return SQLITE_OK;
  }

  override jAccess(path: string, _flags: number, result: DataView) {
    result.setInt32(0, existsSync(path) ? 1 : 0, true);
    return SQLITE_OK;
  }
}
