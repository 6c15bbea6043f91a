declare module '@journeyapps/wa-sqlite/src/FacadeVFS.js' {
  import { Base } from '@journeyapps/wa-sqlite/src/VFS.js';

  /** The package's base class for file systems in JavaScript. The package has no types of its own. */
  export class FacadeVFS extends Base {
    jOpen(name: string | null, id: number, flags: number, outFlags: DataView): number;
    jClose(id: number): number;
    /** These arrays stand for the engine's memory; `subarray()` gives the real array. */
    jRead(id: number, target: Uint8Array, offset: number): number;
    jWrite(id: number, source: Uint8Array, offset: number): number;
    jTruncate(id: number, size: number): number;
    jFileSize(id: number, size: DataView): number;
    jDelete(path: string, syncFolder: number): number;
    jAccess(path: string, flags: number, result: DataView): number;
  }
}
