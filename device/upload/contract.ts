/** A file on this phone by its address: "file://" and a path of the app's own, or what a picker gave. */
export interface LocalFile {
  readonly uri: string;
  readonly name: string;
  readonly type: string;
}

/** A form with the file as its one part, as the body of a request. Rejects when the file cannot be read. */
export type FormWithFile = (part: string, file: LocalFile) => Promise<FormData>;

/** Rejects when the file cannot be read. */
export type ReadLocalFile = (file: Pick<LocalFile, 'uri'>) => Promise<Uint8Array<ArrayBuffer>>;
