/** What an import of a file that was packed into the app gives. */
export type PackagedFile = string | number;

export type ReadPackagedFile = (file: PackagedFile) => Promise<Uint8Array>;
