import { NETWORK_REQUEST_FAILED } from './contract';

// A phone would wait for ever, and so would everything that is queued behind a lost answer.
const PATIENCE = 5 * 60 * 1000;
/** After the network seems gone, an answer may still come for so long: it may only be weak. */
const LAST_MOMENTS = 10_000;

export const unreached = (cause?: unknown) => new TypeError(NETWORK_REQUEST_FAILED, { cause });

const waiting = new Set<() => void>();

/**
 * Ends all requests that have a deadline at once, and the others soon. Call it when the network goes: some phones leave
 * them hanging while people wait.
 */
export function networkLost(): void {
  for (const hurry of waiting) hurry();
}

/**
 * Waits for an answer, or for a part of one, until the deadline or until the network goes. Without a deadline it waits
 * for minutes. It calls `giveUp` when nobody waits any longer.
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
