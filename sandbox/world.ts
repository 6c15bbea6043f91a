/**
 * The one world that all services of the sandbox read and change.
 *
 * Each service keeps its data as a part of it. The part is declared beside the service, and can be used from anywhere:
 *
 *   export const devices = worldPart('devices', (state): Record<string, Device> => ({}));
 *
 *   world.read(devices)[id]                                   // the current value, which must not be changed
 *   world.change(devices, (all) => { all[id] = device; })     // answers the function's own result
 *
 * A part is plain JSON. The changes of a request are on disk before it is answered, so nothing is lost by a restart.
 * `state` is the chosen starting state. Parts that begin the same way in every state ignore it.
 * With `{ kept: false }` a part is only in memory. This is for recordings and accidents.
 *
 * Other files, such as databases, belong in the folder `world.files`, which is emptied when a new world begins.
 * Close them in a listener of `world.events.on('reset' | 'stop', …)`, which may answer a promise.
 */
import { mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

export const STARTING_STATES = {
  fresh: 'Nobody has signed in yet: no device, no notification.',
  'device registered': 'Every user has set up a phone before, the one with the device id "sandbox-phone".',
  'unread notifications': 'Notifications wait for every user, some of them never delivered.',
} as const;

export type StartingState = keyof typeof STARTING_STATES;

export interface WorldPart<T> {
  readonly name: string;
  readonly start: (state: StartingState) => T;
  readonly kept: boolean;
}

export const worldPart = <T>(name: string, start: WorldPart<T>['start'], { kept = true } = {}): WorldPart<T> => ({
  name,
  start,
  kept,
});

const chosenStart = worldPart('start', (state) => ({ state }));

type WorldEvent = 'reset' | 'stop';
type Listener = () => unknown;

export class World {
  readonly files: string;
  private readonly records: string;
  private readonly parts = new Map<string, unknown>();
  private readonly unsaved = new Set<string>();
  private isStopped = false;
  private readonly listeners: Record<WorldEvent, Listener[]> = { reset: [], stop: [] };

  /** Continues the world in the folder, unless a starting state asks for a new one. */
  constructor(folder: string, state?: StartingState) {
    this.files = join(folder, 'files');
    this.records = join(folder, 'records');
    if (state) this.begin(state);
    else this.makeFolders();
  }

  readonly events = {
    on: (event: WorldEvent, listener: Listener) => {
      this.listeners[event].push(listener);
    },
  };

  private get startingState(): StartingState {
    return this.read(chosenStart).state;
  }

  read<T>(part: WorldPart<T>): Readonly<T> {
    return this.load(part);
  }

  change<T, R>(part: WorldPart<T>, change: (value: T) => R): R {
    const result = change(this.load(part));
    if (part.kept && !this.isStopped) {
      if (this.unsaved.size === 0) setImmediate(() => this.save());
      this.unsaved.add(part.name);
    }
    return result;
  }

  /** Deletes everything and begins a new world. */
  async reset(state: StartingState): Promise<void> {
    await this.tell('reset');
    this.begin(state);
  }

  async stop(): Promise<void> {
    await this.tell('stop');
    this.save();
    // A late answer may still arrive when the folder is gone.
    this.isStopped = true;
  }

  save(): void {
    for (const name of this.unsaved) {
      const file = this.fileOf(name);
      writeFileSync(`${file}.new`, JSON.stringify(this.parts.get(name), null, 1), { mode: 0o600 });
      renameSync(`${file}.new`, file);
    }
    this.unsaved.clear();
  }

  private begin(state: StartingState) {
    this.parts.clear();
    this.unsaved.clear();
    for (const folder of [this.records, this.files]) rmSync(folder, { recursive: true, force: true });
    this.makeFolders();
    this.parts.set(chosenStart.name, { state });
    this.unsaved.add(chosenStart.name);
    this.save();
  }

  private load<T>(part: WorldPart<T>): T {
    if (!this.parts.has(part.name)) this.parts.set(part.name, this.stored(part) ?? this.startOf(part));
    return this.parts.get(part.name) as T;
  }

  private startOf<T>(part: WorldPart<T>): T {
    return part.start((part as unknown) === chosenStart ? 'fresh' : this.startingState);
  }

  private stored<T>(part: WorldPart<T>): T | undefined {
    if (!part.kept) return undefined;
    try {
      return JSON.parse(readFileSync(this.fileOf(part.name), 'utf8'));
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined;
      throw error;
    }
  }

  private fileOf(name: string) {
    return join(this.records, `${name}.json`);
  }

  private makeFolders() {
    for (const folder of [this.records, this.files]) mkdirSync(folder, { recursive: true, mode: 0o700 });
  }

  private async tell(event: WorldEvent) {
    for (const listener of this.listeners[event]) await listener();
  }
}
