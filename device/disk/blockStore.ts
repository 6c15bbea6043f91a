import { BLOCK_SIZE, type BlockFile, type BlockFiles, type Changes } from './BlockFiles';
import { answerOf, completed } from './indexedDb';

const FILES = 'files';
const BLOCKS = 'blocks';

interface FileEntry {
  readonly id: number;
  readonly size: number;
  /** Files of older versions have none. */
  readonly createdAt?: number;
}

/** How many blocks are read at once. Reading a large file in one piece takes a browser about twice as long. */
const PART = 32;

const blocksOf = (id: number): IDBKeyRange => IDBKeyRange.bound([id], [id, []]);

/** Keeps the blocks in IndexedDB. */
export class BlockStore {
  private constructor(private readonly database: IDBDatabase) {}

  static async open(name: string): Promise<BlockStore> {
    const request = indexedDB.open(name, 1);
    request.onupgradeneeded = () => {
      request.result.createObjectStore(FILES);
      request.result.createObjectStore(BLOCKS);
    };
    return new BlockStore(await answerOf(request));
  }

  async mountAll(files: BlockFiles): Promise<void> {
    const store = this.database.transaction(FILES).objectStore(FILES);
    const [paths, entries] = await Promise.all([answerOf(store.getAllKeys()), answerOf<FileEntry[]>(store.getAll())]);
    for (const [index, entry] of entries.entries()) files.mount(String(paths[index]), { createdAt: 0, ...entry });
  }

  async load(file: BlockFile): Promise<void> {
    const store = this.database.transaction(BLOCKS).objectStore(BLOCKS);
    const content: Uint8Array[] = [];
    const loadPart = async (first: number) => {
      const part = IDBKeyRange.bound([file.id, first], [file.id, first + PART], false, true);
      const [keys, blocks] = await Promise.all([
        answerOf(store.getAllKeys(part)),
        answerOf<Uint8Array[]>(store.getAll(part)),
      ]);
      for (const [index, block] of blocks.entries()) content[(keys[index] as [number, number])[1]] = block;
    };
    const parts = Math.ceil(file.size / BLOCK_SIZE / PART);
    await Promise.all(Array.from({ length: parts }, (_, index) => loadPart(index * PART)));
    file.blocks ??= content;
  }

  /** Stores everything that changed, or nothing of it. */
  async save(files: BlockFiles): Promise<void> {
    const { paths, blocks } = files.changes;
    if (paths.size === 0 && blocks.size === 0) return;
    const transaction = this.database.transaction([FILES, BLOCKS], 'readwrite');
    const done = completed(transaction);
    try {
      saveFiles(transaction.objectStore(FILES), files);
      saveBlocks(transaction.objectStore(BLOCKS), files.changes);
    } catch (error) {
      // Otherwise the browser would store the part that it has got.
      transaction.abort();
      await done.catch(() => {});
      throw error;
    }
    await done;
  }
}

function saveFiles(store: IDBObjectStore, files: BlockFiles): void {
  for (const path of files.changes.paths) {
    const file = files.get(path);
    if (file) store.put({ id: file.id, size: file.size, createdAt: file.createdAt } satisfies FileEntry, path);
    else store.delete(path);
  }
}

function saveBlocks(store: IDBObjectStore, { dropped, blocks }: Changes): void {
  for (const [file, indexes] of blocks) {
    if (dropped.has(file)) continue;
    for (const index of indexes) {
      const block = file.blocks?.[index];
      if (block) store.put(block, [file.id, index]);
      else store.delete([file.id, index]);
    }
  }
  for (const { id } of dropped) store.delete(blocksOf(id));
}
