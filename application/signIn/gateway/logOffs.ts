import { cookies } from '../../../device/cookies';

const TIME_LIMIT = 3000;

const running = new Map<AbortController, Promise<unknown>>();

/**
 * Ends a session. When `signal` is aborted, somebody else is signing in: then the work must end its requests and leave
 * the cookies alone.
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

/** Call it before a new session gets its cookies: a log-off that is still running would delete them. */
export async function finishLogOffs(): Promise<void> {
  if (running.size === 0) return;
  const timeIsUp = new Promise((resolve) => setTimeout(resolve, TIME_LIMIT));
  await Promise.race([Promise.allSettled(running.values()), timeIsUp]);
  if (running.size === 0) return;
  for (const control of running.keys()) control.abort();
  running.clear();
  await cookies.clearAll();
}
