/** Files by their absolute path. Each operation settles when its change is safely stored. */
export interface FileSystem {
  readonly folders: {
    /** Where the encrypted databases live. */
    readonly databases: string;
    /** For files that the app keeps. */
    readonly documents: string;
    /** The system may empty it between two runs of the app. */
    readonly temporary: string;
  };
  /**
   * Rejects with a text for the user if the app cannot work on its files at all, as in a browser while another tab has
   * the app open. Everything else here, and every database, then rejects in the same way.
   */
  ready(): Promise<void>;
  exists(path: string): Promise<boolean>;
  /** In bytes. */
  size(path: string): Promise<number>;
  /** When the file was written, as `Date.now()` counts. Moving it changes nothing. */
  writtenAt(path: string): Promise<number>;
  /** The paths of the files in a folder, without those in folders below it. None where there is no such folder. */
  list(folder: string): Promise<readonly string[]>;
  /** Rejects when the file is missing. */
  remove(path: string): Promise<void>;
  /** Rejects, and leaves both files alone, when the old one is missing or something stands at the new path. */
  move(from: string, to: string): Promise<void>;
  read(path: string): Promise<Uint8Array<ArrayBuffer>>;
  readText(path: string): Promise<string>;
  /** Replaces what the file held. If it rejects, no part of the new content stays, which would pass for the whole. */
  write(path: string, content: string | Uint8Array): Promise<void>;
  /** The digest of the file's content as hexadecimal text in lower case. */
  sha256(path: string): Promise<string>;
  /** The same for servers that offer nothing better: it shows an accident, not an attack. */
  md5(path: string): Promise<string>;
}
