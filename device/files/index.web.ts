import { disk } from '../disk';
import type { FileSystem } from './contract';
import { hexadecimal } from './hexadecimal';

export type { FileSystem } from './contract';

/** Holds the file in memory while it is read or written piece by piece. */
const withContent = async <Result>(path: string, work: () => Promise<Result>): Promise<Result> => {
  await disk.hold(path);
  try {
    return await work();
  } finally {
    await disk.release(path);
  }
};

const read = (path: string): Promise<Uint8Array<ArrayBuffer>> =>
  withContent(path, () =>
    disk.change((files) => {
      const file = files.existing(path);
      const content = new Uint8Array(file.size);
      files.read(file, content, 0);
      return content;
    }),
  );

export const files: FileSystem = {
  folders: { databases: '/databases', documents: '/documents', temporary: '/temporary' },
  ready: () => disk.change(() => {}),
  exists: (path) => disk.change((all) => all.get(path) !== undefined),
  size: (path) => disk.change((all) => all.existing(path).size),
  writtenAt: (path) => disk.change((all) => all.existing(path).createdAt),
  list: (folder) => disk.change((all) => all.paths().filter((path) => path.slice(0, path.lastIndexOf('/')) === folder)),
  remove: (path) => disk.change((all) => all.remove(path)),
  move: (from, to) => disk.change((all) => all.move(from, to)),
  read,
  readText: async (path) => new TextDecoder().decode(await read(path)),
  write: (path, content) =>
    withContent(path, () =>
      disk.change((all) => {
        if (all.get(path)) all.remove(path);
        all.write(all.create(path), typeof content === 'string' ? new TextEncoder().encode(content) : content, 0);
      }),
    ),
  md5: async (path) => {
    const { md5 } = await import('@noble/hashes/legacy.js');
    return hexadecimal(new Uint8Array(md5(await read(path))).buffer);
  },
  sha256: async (path) => hexadecimal(await crypto.subtle.digest('SHA-256', await read(path))),
};
