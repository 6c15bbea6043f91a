/** What the import of a file answers that was packed into the app. */
export type PackagedFile = string | number;

export type ReadPackagedFile = (file: PackagedFile) => Promise<Uint8Array>;
