export interface DownloadOptions {
  readonly url: string;
  /** The file that gets the body. One that is already there is replaced. */
  readonly path: string;
  readonly headers?: Readonly<Record<string, string>>;
  /** The download fails when no data come for so many milliseconds; 10000 unless given. */
  readonly timeout?: number;
  /** Ends the download, which then rejects and leaves no file. */
  readonly signal?: AbortSignal;
  /** How often at most the progress is told; ten times unless given. */
  readonly reports?: number;
  /** First called with the first data. `totalBytes` is 0 if the server does not tell it. */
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
 * Writes the body of a GET to a file. The request has the app's cookies. It resolves with an answer of any status, but
 * only an `ok` one makes a file. If the connection fails or falls silent it rejects and leaves no file, and also if the
 * storage is full: the error's message then holds "ENOSPC".
 */
export type DownloadFile = (options: DownloadOptions) => Promise<DownloadAnswer>;
