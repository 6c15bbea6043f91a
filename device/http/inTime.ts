import { NETWORK_REQUEST_FAILED } from './contract';

// A phone waits for an answer for ever, and whoever waits in line behind a lost one waits with it.
const PATIENCE = 5 * 60 * 1000;

export const unreached = (cause?: unknown) => new TypeError(NETWORK_REQUEST_FAILED, { cause });

const hurried = new Set<() => void>();

/** Ends every request that has a deadline. Call it when the network goes: some phones let them hang. */
export function networkLost(): void {
  for (const end of hurried) end();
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
  if (deadline !== undefined) hurried.add(end);
  try {
    return await Promise.race([answer, isOver]);
  } finally {
    clearTimeout(timer);
    hurried.delete(end);
  }
}
