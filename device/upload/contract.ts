/** A file on this phone. Its address is "file://" and a path of the app, or comes from a picker. */
export interface LocalFile {
  readonly uri: string;
  readonly name: string;
  readonly type: string;
}

/** Makes a form with the file as its only part, as the body of a request. Rejects if the file cannot be read. */
export type FormWithFile = (part: string, file: LocalFile) => Promise<FormData>;

/** Rejects when the file cannot be read. */
export type ReadLocalFile = (file: Pick<LocalFile, 'uri'>) => Promise<Uint8Array<ArrayBuffer>>;
