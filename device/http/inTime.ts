import { NETWORK_REQUEST_FAILED } from './contract';

// A phone waits for an answer for ever, and whoever waits in line behind a lost one waits with it.
const PATIENCE = 5 * 60 * 1000;
/** How long after the end of the network an answer may still come: a weak network can pass for none. */
const LAST_MOMENTS = 10_000;

export const unreached = (cause?: unknown) => new TypeError(NETWORK_REQUEST_FAILED, { cause });

const waiting = new Set<() => void>();

/**
 * Ends every request that has a deadline at once, and the others soon. Call it when the network goes: some phones let
 * them hang, and people wait for them.
 */
export function networkLost(): void {
  for (const hurry of waiting) hurry();
}

/**
 * Waits for an answer, or a part of one, until the deadline or the end of the network; without a deadline for minutes.
 * What asks for the answer learns by `giveUp` that nobody waits any longer.
 */
export async function inTime<Answer>(answer: Promise<Answer>, deadline?: number, giveUp?: () => void): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let end = () => {};
  const isOver = new Promise<never>((_, reject) => {
    end = () => {
      reject(unreached());
      giveUp?.();
    };
    timer = setTimeout(end, deadline === undefined ? PATIENCE : deadline - Date.now());
  });
  const hurry = () => {
    waiting.delete(hurry);
    clearTimeout(timer);
    timer = setTimeout(end, deadline === undefined ? LAST_MOMENTS : 0);
  };
  waiting.add(hurry);
  try {
    return await Promise.race([answer, isOver]);
  } finally {
    clearTimeout(timer);
    waiting.delete(hurry);
  }
}
