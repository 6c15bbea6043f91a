import type { DownloadFile } from './contract';

/** The file that a body is written to. It is there once `finish` has resolved. */
export interface Target {
  write(bytes: Uint8Array<ArrayBuffer>): Promise<void>;
  finish(): Promise<void>;
  discard(): Promise<void>;
}

type Fetch = (url: string, init: RequestInit & { signal: AbortSignal }) => Promise<Response>;

const TIMEOUT = 10_000;
const REPORTS = 10;

/** Fails when nothing has come for a while. A limit on the whole time would make large files impossible. */
function patience(milliseconds: number) {
  const controller = new AbortController();
  const giveUp = () => controller.abort();
  let timer = setTimeout(giveUp, milliseconds);
  return {
    signal: controller.signal,
    // On a phone the signal does not keep the reason.
    silence: new Error(`The download stopped: no data came for ${milliseconds} ms`),
    renew: () => {
      clearTimeout(timer);
      timer = setTimeout(giveUp, milliseconds);
    },
    giveUp,
    end: () => clearTimeout(timer),
  };
}

/**
 * Downloads by a platform's own ways to send requests and to write files. Where a platform does not say that an answer
 * has broken off, `leastOf` tells how much must come.
 */
export const downloadWith =
  (
    fetchAnswer: Fetch,
    open: (path: string) => Promise<Target>,
    leastOf: (answer: Response) => number = () => 0,
  ): DownloadFile =>
  async ({ url, path, headers, timeout = TIMEOUT, onProgress, reports = REPORTS, signal: caller }) => {
    const { signal, silence, renew, end, giveUp } = patience(timeout);
    caller?.addEventListener('abort', giveUp);
    try {
      if (caller?.aborted) giveUp();
      const answer = await fetchAnswer(url, { headers, signal, credentials: 'include' });
      if (answer.ok) {
        const total = Number(answer.headers.get('Content-Length')) || 0;
        await save(answer, leastOf(answer), await open(path), renew, reporter(total, reports, onProgress));
      } else {
        await answer.body?.cancel();
      }
      return answer;
    } catch (error) {
      if (caller?.aborted) throw new Error('The download was cancelled');
      throw signal.aborted ? silence : error;
    } finally {
      caller?.removeEventListener('abort', giveUp);
      end();
    }
  };

function reporter(total: number, reports: number, report?: (received: number, total: number) => void) {
  let last = -1;
  return (received: number) => {
    const step = total ? Math.floor((Math.min(received, total) * (reports - 1)) / total) : 0;
    if (step > last) report?.(received, total);
    last = Math.max(last, step);
  };
}

async function save(
  answer: Response,
  least: number,
  target: Target,
  renew: () => void,
  report: (received: number) => void,
) {
  try {
    const reader = answer.body?.getReader();
    let received = 0;
    for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
      renew();
      received += part.value.length;
      report(received);
      await target.write(part.value);
    }
    if (received < least) throw new Error(`The download broke off after ${received} of ${least} bytes`);
    await target.finish();
  } catch (error) {
    await target.discard();
    throw error;
  }
}
