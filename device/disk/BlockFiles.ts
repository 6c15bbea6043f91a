export const BLOCK_SIZE = 8 * 1024;

export interface BlockFile {
  readonly id: number;
  readonly createdAt: number;
  path: string;
  size: number;
  /** A missing block holds zeros. `undefined` while the content is not in memory. */
  blocks: (Uint8Array | undefined)[] | undefined;
}

/** What a change touched. */
export interface Changes {
  readonly paths: Set<string>;
  /** Files that are gone. */
  readonly dropped: Set<BlockFile>;
  readonly blocks: Map<BlockFile, Set<number>>;
}

/** Files in memory, cut into blocks. Remembers what changed and how to take it back. */
export class BlockFiles {
  readonly changes: Changes = { paths: new Set(), dropped: new Set(), blocks: new Map() };
  private readonly files = new Map<string, BlockFile>();
  private undo: (() => void)[] = [];
  private nextId = 1;

  /** Adds a file whose content is not in memory yet. */
  mount(path: string, { id, size, createdAt }: Pick<BlockFile, 'id' | 'size' | 'createdAt'>): void {
    this.files.set(path, { id, createdAt, path, size, blocks: undefined });
    this.nextId = Math.max(this.nextId, id + 1);
  }

  paths(): readonly string[] {
    return [...this.files.keys()];
  }

  get(path: string): BlockFile | undefined {
    return this.files.get(path);
  }

  existing(path: string): BlockFile {
    const file = this.files.get(path);
    if (!file) throw new Error(`ENOENT: there is no file ${path}`);
    return file;
  }

  create(path: string): BlockFile {
    const file: BlockFile = { id: this.nextId, createdAt: Date.now(), path, size: 0, blocks: [] };
    this.nextId += 1;
    this.place(path, file);
    return file;
  }

  remove(path: string): void {
    const file = this.existing(path);
    this.place(path, undefined);
    this.changes.dropped.add(file);
  }

  move(from: string, to: string): void {
    const file = this.existing(from);
    if (this.files.has(to)) throw new Error(`EEXIST: there is a file ${to} already`);
    this.place(from, undefined);
    this.place(to, file);
    file.path = to;
    this.undo.push(() => {
      file.path = from;
    });
  }

  /** Answers how many bytes it has read. */
  read(file: BlockFile, into: Uint8Array, offset: number): number {
    const length = Math.max(0, Math.min(into.length, file.size - offset));
    const blocks = contentOf(file);
    for (let done = 0; done < length; ) {
      const within = (offset + done) % BLOCK_SIZE;
      const part = Math.min(BLOCK_SIZE - within, length - done);
      const block = blocks[Math.floor((offset + done) / BLOCK_SIZE)];
      if (block) into.set(block.subarray(within, within + part), done);
      else into.fill(0, done, done + part);
      done += part;
    }
    return length;
  }

  write(file: BlockFile, bytes: Uint8Array, offset: number): void {
    for (let done = 0; done < bytes.length; ) {
      const within = (offset + done) % BLOCK_SIZE;
      const part = Math.min(BLOCK_SIZE - within, bytes.length - done);
      this.writable(file, Math.floor((offset + done) / BLOCK_SIZE)).set(bytes.subarray(done, done + part), within);
      done += part;
    }
    if (offset + bytes.length > file.size) this.resize(file, offset + bytes.length);
  }

  truncate(file: BlockFile, size: number): void {
    if (size === file.size) return;
    if (size < file.size) {
      const blocks = contentOf(file);
      const kept = Math.ceil(size / BLOCK_SIZE);
      for (let index = kept; index < blocks.length; index += 1) {
        if (blocks[index]) this.swap(file, index, undefined);
      }
      // A later write may begin behind the new end. The gap must read as zeros.
      if (size % BLOCK_SIZE) this.writable(file, kept - 1).fill(0, size % BLOCK_SIZE);
    }
    this.resize(file, size);
  }

  /** Makes everything final that was done so far. */
  settle(): void {
    this.undo = [];
    this.changes.paths.clear();
    this.changes.dropped.clear();
    this.changes.blocks.clear();
  }

  /** Undoes everything since `settle`. */
  revert(): void {
    for (const step of this.undo.reverse()) step();
    this.settle();
  }

  private place(path: string, file: BlockFile | undefined): void {
    const before = this.files.get(path);
    this.set(path, file);
    this.undo.push(() => this.set(path, before));
    this.changes.paths.add(path);
  }

  private set(path: string, file: BlockFile | undefined): void {
    if (file) this.files.set(path, file);
    else this.files.delete(path);
  }

  private resize(file: BlockFile, size: number): void {
    const before = file.size;
    file.size = size;
    this.undo.push(() => {
      file.size = before;
    });
    this.changes.paths.add(file.path);
  }

  /** The block to write into. At the first change it is copied, so that `revert` can bring the old one back. */
  private writable(file: BlockFile, index: number): Uint8Array {
    const before = contentOf(file)[index];
    if (before && this.changes.blocks.get(file)?.has(index)) return before;
    const copy = before ? before.slice() : new Uint8Array(BLOCK_SIZE);
    this.swap(file, index, copy);
    return copy;
  }

  private swap(file: BlockFile, index: number, block: Uint8Array | undefined): void {
    const blocks = contentOf(file);
    const before = blocks[index];
    blocks[index] = block;
    this.undo.push(() => {
      blocks[index] = before;
    });
    const touched = this.changes.blocks.get(file);
    if (touched) touched.add(index);
    else this.changes.blocks.set(file, new Set([index]));
  }
}

function contentOf(file: BlockFile): (Uint8Array | undefined)[] {
  if (!file.blocks) throw new Error(`The content of ${file.path} is not in memory`);
  return file.blocks;
}
