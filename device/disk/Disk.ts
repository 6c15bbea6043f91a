import { oneByOne } from '../oneByOne';
import { BlockFiles } from './BlockFiles';
import { BlockStore } from './blockStore';

/**
 * The app's files in a browser. Changes run one after the other. Each is stored in one transaction of the browser's
 * storage before it resolves, so that a killed app leaves the files as they were before or after it.
 */
export class Disk {
  private readonly files = new BlockFiles();
  private readonly uses = new Map<string, number>();
  private store: Promise<BlockStore> | undefined;
  private readonly inTurn = oneByOne();

  constructor(
    private readonly name: string,
    /** Rejects if somebody else is working on these files. */
    private readonly claim: () => Promise<void> = async () => {},
  ) {}

  /** Does work on the files without interruption, then stores what it has changed. */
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

  /** Loads the files into memory. They stay there until `release` was called as often as this. */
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
