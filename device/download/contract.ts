export interface DownloadOptions {
  readonly url: string;
  /** Where the body goes. A file that stands there is replaced. */
  readonly path: string;
  readonly headers?: Readonly<Record<string, string>>;
  /** Milliseconds without any data after which the download fails; 10000 unless given. */
  readonly timeout?: number;
  /** Ends the download, which then rejects and leaves no file. */
  readonly signal?: AbortSignal;
  /** How often progress is told at most; ten times unless given. */
  readonly reports?: number;
  /** Called first with the first data. `totalBytes` is 0 when the server does not tell it. */
  readonly onProgress?: (receivedBytes: number, totalBytes: number) => void;
}

export interface DownloadAnswer {
  readonly ok: boolean;
  readonly status: number;
  readonly statusText: string;
  /** By name, whatever its case. */
  readonly headers: { get(name: string): string | null };
  /** The address that answered, after every redirect. */
  readonly url: string;
}

/**
 * Writes the body of a GET to a file, the app's cookies going along. An answer of any status resolves, but only an
 * `ok` one makes a file. Rejects, and leaves no file, when the connection fails or falls silent, or when the storage
 * is full: the error's message then holds "ENOSPC".
 */
export type DownloadFile = (options: DownloadOptions) => Promise<DownloadAnswer>;
