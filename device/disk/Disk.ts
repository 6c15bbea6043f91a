import { oneByOne } from '../oneByOne';
import { BlockFiles } from './BlockFiles';
import { BlockStore } from './blockStore';

/**
 * The files of the app in a browser. One change after the other: each is stored whole, in one transaction of the
 * browser's storage, before it resolves. A kill leaves the files as they were before it or after it.
 */
export class Disk {
  private readonly files = new BlockFiles();
  private readonly uses = new Map<string, number>();
  private store: Promise<BlockStore> | undefined;
  private readonly inTurn = oneByOne();

  constructor(
    private readonly name: string,
    /** Rejects when somebody else works on these files. */
    private readonly claim: () => Promise<void> = async () => {},
  ) {}

  /** Runs work on the files that nothing comes in between, then stores what it changed. */
  change<Result>(work: (files: BlockFiles) => Result | Promise<Result>): Promise<Result> {
    return this.inTurn(async () => {
      const store = await this.ready();
      try {
        return await work(this.files);
      } finally {
        await this.save(store);
      }
    });
  }

  /** Brings the files' content into memory, where it stays until as many calls of `release`. */
  hold(...paths: string[]): Promise<void> {
    return this.change(async (files) => {
      const store = await this.ready();
      for (const path of paths) {
        const file = files.get(path);
        if (file && !file.blocks) await store.load(file);
        this.uses.set(path, (this.uses.get(path) ?? 0) + 1);
      }
    });
  }

  release(...paths: string[]): Promise<void> {
    return this.change((files) => {
      for (const path of paths) {
        const uses = (this.uses.get(path) ?? 1) - 1;
        if (uses > 0) {
          this.uses.set(path, uses);
          continue;
        }
        this.uses.delete(path);
        const file = files.get(path);
        if (file) file.blocks = undefined;
      }
    });
  }

  private ready(): Promise<BlockStore> {
    this.store ??= this.start().catch((error) => {
      this.store = undefined;
      throw error;
    });
    return this.store;
  }

  private async start(): Promise<BlockStore> {
    await this.claim();
    const store = await BlockStore.open(this.name);
    await store.mountAll(this.files);
    return store;
  }

  private async save(store: BlockStore): Promise<void> {
    try {
      await store.save(this.files);
      this.files.settle();
    } catch (error) {
      this.files.revert();
      const isFull = (error as Error | null)?.name === 'QuotaExceededError';
      const reason = isFull ? 'ENOSPC: the browser has no space left for this app' : 'EIO: the browser stored nothing';
      throw new Error(reason, { cause: error });
    }
  }
}
