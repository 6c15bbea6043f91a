import { createHash } from 'node:crypto';
import type { BlockFiles } from '../../device/disk/BlockFiles';
import { SharedObject } from '../engine/bridge';
import type { Device } from './Device';
import { mayCountAsReleased } from './released';

export const pathOf = (uri: string) => decodeURI(uri.replace(/^file:\/\//, '')).replace(/\/$/, '');

export function contentAt(files: BlockFiles, path: string): Uint8Array {
  const file = files.existing(path);
  const content = new Uint8Array(file.size);
  files.read(file, content, 0);
  return content;
}

export const textAt = (files: BlockFiles, uri: string): string => Buffer.from(contentAt(files, pathOf(uri))).toString();

/** Android keeps some space back for itself, and counts it as free (FileSystemModule.kt). */
const KEPT_BACK = 5e8;

/** Android holds a file twice while it reads it (FileSystemFile.kt). A small phone has no memory for a large one. */
const LARGE = 200_000;

/** The native side of the phones' file library. It keeps the files in memory. */
export function fileLibrary(device: Device) {
  const { files, system: os } = device;
  const home = os === 'ios' ? '/var/mobile/app' : '/data/user/0/app';
  const documentDirectory = `file://${home}/${os === 'ios' ? 'Documents' : 'files'}/`;
  const cacheDirectory = `file://${home}/${os === 'ios' ? 'Library/Caches' : 'cache'}/`;
  const folders = new Set<string>();

  const read = (path: string) => contentAt(files, path);

  const append = (path: string, content: Uint8Array): void => {
    const file = files.existing(path);
    files.write(file, Buffer.from(content), file.size);
    files.settle();
  };

  const remove = (path: string): void => {
    files.remove(path);
    files.settle();
  };

  class FileSystemFile extends SharedObject {
    private path: string;

    constructor(uri: string) {
      super();
      this.path = pathOf(uri);
    }

    get uri() {
      return `file://${encodeURI(this.path)}`;
    }
    get contentUri() {
      return `content://files${encodeURI(this.path)}`;
    }
    get exists() {
      return files.get(this.path) !== undefined;
    }
    get size() {
      return files.get(this.path)?.size ?? null;
    }
    get modificationTime() {
      return files.get(this.path)?.createdAt ?? null;
    }

    validatePath(): void {}

    create({ overwrite = false } = {}): void {
      if (this.exists && !overwrite) throw new Error('The file exists already');
      if (!device.freeSpace && os === 'android') throw new Error('No space left on device');
      if (this.exists) files.remove(this.path);
      // An iPhone does not say that it had no space for the file (FileSystemFile.swift).
      if (device.freeSpace) files.create(this.path);
      files.settle();
    }

    delete(): void {
      remove(this.path);
    }

    async move(to: FileSystemFile): Promise<void> {
      mayCountAsReleased(device, this.path);
      if (to.exists) throw new Error('The destination exists already');
      files.move(this.path, to.path);
      files.settle();
      this.path = to.path;
    }

    async bytes(): Promise<Uint8Array> {
      mayCountAsReleased(device, this.path);
      if (os === 'android' && Number(this.size) >= LARGE) throw new Error('java.lang.OutOfMemoryError');
      return read(this.path);
    }

    async text(): Promise<string> {
      mayCountAsReleased(device, this.path);
      return Buffer.from(read(this.path)).toString();
    }

    write(content: string | Uint8Array): void {
      this.create({ overwrite: true });
      const bytes = Buffer.from(content as string);
      append(this.path, bytes.subarray(0, device.freeSpace));
      // Android says so of texts only, and keeps the beginning of everything else (FileSystemFile.kt).
      const isNoticed = os === 'ios' || typeof content === 'string';
      if (isNoticed && bytes.length > device.freeSpace) throw new Error('No space left on device');
    }

    open() {
      const { path } = this;
      if (!this.exists) throw new Error(`The file “${path}” doesn’t exist.`);
      return { writeBytes: (bytes: Uint8Array) => append(path, bytes), close: () => {} };
    }
  }

  // Only Android has this address, by which other apps read the file.
  if (os === 'ios') Reflect.deleteProperty(FileSystemFile.prototype, 'contentUri');

  class FileSystemDirectory extends SharedObject {
    private readonly path: string;

    constructor(uri: string) {
      super();
      this.path = pathOf(uri);
    }

    get uri() {
      return `file://${encodeURI(this.path)}/`;
    }
    get exists() {
      return folders.has(this.path) || this.listAsRecords().length > 0;
    }

    validatePath(): void {}

    create(): void {
      folders.add(this.path);
    }

    listAsRecords() {
      return files
        .paths()
        .filter((path) => path.slice(0, path.lastIndexOf('/')) === this.path)
        .map((path) => ({ isDirectory: false, uri: `file://${encodeURI(path)}` }));
    }
  }

  return {
    FileSystem: {
      FileSystemFile,
      FileSystemDirectory,
      documentDirectory,
      cacheDirectory,
      totalDiskSpace: 64e9,
      availableDiskSpace: device.freeSpace + (os === 'android' ? KEPT_BACK : 0),
    },
    /** Unpacks a file that was installed with the app. */
    ExpoAsset: {
      downloadAsync: async (name: string) => {
        const { uri } = new FileSystemFile(`${cacheDirectory}${name.split('/').at(-1)}`);
        files.write(files.get(pathOf(uri)) ?? files.create(pathOf(uri)), Buffer.from(name), 0);
        return uri;
      },
    },
    ExponentFileSystem: {
      documentDirectory,
      cacheDirectory,
      getFreeDiskStorageAsync: async () => device.freeSpace,
      getInfoAsync: async (uri: string) => {
        const path = pathOf(uri);
        if (!files.get(path)) return { exists: false, isDirectory: false };
        const content = read(path);
        const md5 = createHash('md5').update(content).digest('hex');
        return { exists: true, isDirectory: false, uri, size: content.length, modificationTime: 0, md5 };
      },
    },
  };
}
