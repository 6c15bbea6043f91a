import { vi } from 'vitest';
import { DataAccess } from '../application/data/access';

/** Holds up the next change that goes into the queue, and with it the rows that it writes. The answer lets it go. */
export function busyQueue(): () => void {
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  const { insert } = DataAccess.mongo;
  vi.spyOn(DataAccess.mongo, 'insert').mockImplementationOnce((...change) => held.then(() => insert(...change)));
  return letGo;
}
