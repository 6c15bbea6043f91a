import type { Exclusively } from '../oneByOne';

/** If the app still runs so long after a restart, the restart has not come. */
const PATIENCE = 10_000;

const atWork = new Set<Promise<unknown>>();
let rest: Promise<void> | undefined;

/** Everything that the databases do passes here. */
export const working: Exclusively = async (work) => {
  while (rest) await rest;
  const done = work();
  atWork.add(done);
  try {
    return await done;
  } finally {
    atWork.delete(done);
  }
};

/**
 * Restarts the app's code once no database is at work, and lets none begin. On Android, a change that a restart cuts off
 * keeps its file locked until the app is ended.
 */
export async function restartAtRest(restart: () => Promise<void>): Promise<void> {
  let goOn = () => {};
  rest = new Promise((resolve) => {
    goOn = () => {
      rest = undefined;
      resolve();
    };
  });
  try {
    await Promise.allSettled(atWork);
    await restart();
    setTimeout(goOn, PATIENCE);
  } catch (error) {
    goOn();
    throw error;
  }
}
