import type { Phone } from './phone';

/** Something that a user did on the phone. */
export interface Deed {
  readonly id: string;
  readonly kind: 'order' | 'wish' | 'correction' | 'contact';
  readonly user: string;
  readonly module: string;
  readonly begunAt: number;
  /** The step at which the phone had stored it. Infinite when the app ended before that. */
  doneAt: number;
  /** The refused order that this one replaces. */
  readonly instead?: string;
}

/** The number of a life decides what happens in it. When a life goes wrong, the test prints its steps. */
export function newStory(life: number) {
  let chance = life * 7919;
  let lastId = life * 1000;
  const steps: string[] = [];
  const deeds: Deed[] = [];
  const clearings: { readonly user: string; readonly at: number }[] = [];
  /** When databases were deleted from the phone, and whose. */
  const setUps: { readonly users: readonly string[]; readonly at: number }[] = [];

  const below = (limit: number): number => {
    chance = (chance * 48271) % 2147483647;
    return chance % limit;
  };
  const tell = (step: string): void => void steps.push(`${steps.length + 1} ${step}`);

  return {
    steps,
    deeds,
    clearings,
    setUps,
    below,
    tell,
    oneOf: <One>(all: readonly One[]): One => all[below(all.length)] as One,

    /** Notes when the work begins, and how it ends. */
    async during(step: string, work: () => Promise<unknown>): Promise<void> {
      tell(step);
      const end = await work().then(
        () => 'done',
        (error) => `failed: ${String(error).slice(0, 100)}`,
      );
      tell(`${step}: ${end}`);
    },

    async does(
      { user, module }: Phone,
      kind: Deed['kind'],
      work: (id: string) => Promise<unknown>,
      instead?: string,
    ): Promise<void> {
      lastId += 1;
      const id = `${String(lastId).padStart(8, '0')}-5a52-4f4b-9d4f-6a9c1f2e7d10`;
      const begunAt = steps.length;
      const deed: Deed = { id, kind, user: user(), module, begunAt, doneAt: Number.POSITIVE_INFINITY, instead };
      deeds.push(deed);
      await this.during(`${kind} ${id.slice(0, 8)}`, async () => {
        await work(id);
        deed.doneAt = steps.length;
      });
    },
  };
}

export type Story = ReturnType<typeof newStory>;
