import { endStorage, endStorageAtChange } from '../../../device/disk/testing/storage';
import { disagreements } from '../../../test/lives/disagreements';
import { MODULES, type Phone, startPhone } from '../../../test/lives/phone';
import { accidents, BY_HAND, BY_ITSELF, SIGN_IN, USERS } from '../../../test/lives/steps';
import { newStory, type Story } from '../../../test/lives/story';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

/**
 * To run more lives than these: `LIVES=1-200 npx vitest run application/capabilities/Rma/lives.test.ts`. The steps of a
 * life are the same each time, but how they overlap also depends on the machine. Each of the three that always run
 * notices when the queue sends the newest change first.
 */
const [first = 1, last = first] = (process.env.LIVES ?? '3-5').split('-').map(Number);
const lives = Array.from({ length: last - first + 1 }, (_, index) => first + index);

const RUNS = 4;
const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Uses the app until it ends, often in the middle of a change to the storage. */
async function run(phone: Phone, story: Story): Promise<void> {
  const { below, oneOf, tell } = story;
  let isEnded = false;
  const end = () => {
    if (!isEnded) tell('the app ends');
    isEnded = true;
    phone.end();
  };
  const ended = below(4) > 0 ? endStorageAtChange(1 + below(40), below(2) === 1).then(end) : new Promise(() => {});
  const happen = Object.entries(accidents(controls, story));

  const use = async () => {
    const byHand: Promise<unknown>[] = [];
    for (let step = 0; step < 14 && !isEnded; step += 1) {
      if (below(4) === 0) {
        const [name, accident] = oneOf(happen);
        tell(name);
        accident();
      }
      const kind = below(20);
      if (kind < 2) {
        await Promise.all(byHand);
        await oneOf(SIGN_IN)(phone, story, controls);
        if (!phone.isSignedIn()) return;
      } else {
        const isByHand = kind < 11;
        const doing = oneOf(isByHand ? BY_HAND : BY_ITSELF)(phone, story, controls).catch(() => {});
        if (isByHand) byHand.push(doing);
        if (below(3) > 0) await doing;
      }
    }
    await pause(below(60));
  };
  await Promise.race([ended, use()]);
  end();
  // Requests that are on their way still reach the server.
  await pause(100);
  controls.endAccidents();
}

// A rare overlap must not hold up other work, so a life gets a second try, unless somebody looks for just that.
const PATIENCE = { timeout: 120_000, retry: process.env.LIVES ? 0 : 1 };

test.each(lives)('after life %i the phone, the queue and the server agree', PATIENCE, async (life) => {
  await controls.startAnew();
  controls.sizeNewDatabases(6);
  endStorage();
  vi.stubGlobal('indexedDB', new IDBFactory());
  localStorage.clear();

  const story = newStory(life);
  for (let count = 0; count < RUNS; count += 1) {
    const [user, module] = [story.oneOf(USERS), story.oneOf(MODULES)];
    story.tell(`--- ${user} starts the app with module ${module.at(-1)}`);
    await run(await startPhone(sandbox, user, module), story);
  }

  const found: string[] = [];
  const places = new Set(story.deeds.map(({ user, module }) => `${user} ${module}`));
  for (const place of places) {
    const [user = '', module = ''] = place.split(' ');
    const phone = await startPhone(sandbox, user, module);
    found.push(...(await disagreements(phone, story, controls)));
    await phone.getDatabase(module);
    found.push(...(await disagreements(phone, story, controls)).map((each) => `in a new database: ${each}`));
    phone.end();
  }
  expect(found, story.steps.join('\n')).toEqual([]);
});
