import { cookies } from '../../../device/cookies';

const TIME_LIMIT = 3000;

const running = new Map<AbortController, Promise<unknown>>();

/**
 * Ends a session. The work must end its requests, and leave the cookies alone, once its signal is aborted: by then
 * somebody else signs in.
 */
export async function logOff<Result>(work: (signal: AbortSignal) => Promise<Result>): Promise<Result> {
  const control = new AbortController();
  const ending = work(control.signal);
  running.set(control, ending);
  try {
    return await ending;
  } finally {
    running.delete(control);
  }
}

/** Call it before the cookies of a new session come, or a log-off that is still on its way takes them along. */
export async function finishLogOffs(): Promise<void> {
  if (running.size === 0) return;
  const timeIsUp = new Promise((resolve) => setTimeout(resolve, TIME_LIMIT));
  await Promise.race([Promise.allSettled(running.values()), timeIsUp]);
  if (running.size === 0) return;
  for (const control of running.keys()) control.abort();
  running.clear();
  await cookies.clearAll();
}
