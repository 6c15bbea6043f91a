import { vi } from 'vitest';
import { DataAccess } from '../application/data/access';
import { requireActiveDb } from '../application/data/databases/activeDescriptor';
import { alone } from '../application/data/databases/databaseGate';

function hold() {
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  return { held, letGo };
}

/** Holds up the next change that goes into the queue, and with it the rows that it writes. The answer lets it go. */
export function busyQueue(): () => void {
  const { held, letGo } = hold();
  const { insert } = DataAccess.mongo;
  vi.spyOn(DataAccess.mongo, 'insert').mockImplementationOnce((...change) => held.then(() => insert(...change)));
  return letGo;
}

/** Holds up whoever reads or writes rows from now on. The answer lets them go on. */
export function busyDatabase(): () => void {
  const { held, letGo } = hold();
  void alone(requireActiveDb().name, () => held);
  return letGo;
}
