import { Directory, File, Paths } from 'expo-file-system';

/** The compiler sees the library's types for a browser, which lack what only a phone can do. */
export interface NativeFile {
  readonly exists: boolean;
  readonly size: number;
  readonly modificationTime: number | null;
  create(options: { readonly intermediates: boolean; readonly overwrite: boolean }): void;
  delete(): void;
  move(to: NativeFile): Promise<void>;
  bytes(): Promise<Uint8Array<ArrayBuffer>>;
  text(): Promise<string>;
  write(content: string | Uint8Array): void;
  open(): { writeBytes(bytes: Uint8Array): void; close(): void };
}

interface NativeFolder {
  readonly uri: string;
  readonly exists: boolean;
  create(options: { readonly intermediates: boolean; readonly idempotent: boolean }): void;
  list(): readonly (NativeFile | NativeFolder)[];
}

// The library wants addresses where the app has paths.
export const addressOf = (path: string): string => `file://${encodeURI(path)}`;

const pathOf = (folder: unknown): string =>
  decodeURI((folder as NativeFolder).uri.replace(/^file:\/\//, '')).replace(/\/$/, '');

export const nativeFile = (path: string): NativeFile => new File(addressOf(path)) as unknown as NativeFile;

const nativeFolder = (path: string): NativeFolder => new Directory(addressOf(path)) as unknown as NativeFolder;

export const makeFolder = (path: string): void => nativeFolder(path).create({ intermediates: true, idempotent: true });

export function filesIn(path: string): readonly string[] {
  const folder = nativeFolder(path);
  return folder.exists ? folder.list().flatMap((entry) => (entry instanceof File ? pathOf(entry) : [])) : [];
}

export const documentsFolder = pathOf(Paths.document);
export const temporaryFolder = pathOf(Paths.cache);
