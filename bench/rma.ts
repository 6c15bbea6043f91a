import { chromium, type Page } from 'playwright-core';
import type { RmaLine } from '../application/capabilities/Rma/NewRmaLine/RmaLine';
import { Phone } from '../e2e/phone';
import { startSandbox } from '../sandbox/server';
import { buildForBrowser } from '../scripts/build';
import { largeContract } from './largeContract';
import { median, report } from './report';

const ROUNDS = 7;
const RMAS = 10_000;
const PARTS = 20_000;
const PLACES = 5000;
const LINES = 100;
// Each query finds other RMAs than the one before.
const QUERIES = ['stockholm', 'pending', 'january 1'];
const LETTERS = ['7', '9', '1'];
const MODULE = '5d0000000000000000000001';

/** The time from an action until a matching new text is painted on the page. */
const timed = (page: Page, action: string, expected: RegExp): Promise<number> =>
  page.evaluate(`(async () => {
    const isVisible = (one) => one.checkVisibility();
    const button = (name) => [...document.querySelectorAll('button, [role=button]')]
      .filter((one) => isVisible(one) && (one.ariaLabel ?? one.textContent) === name).at(-1);
    const shown = new Promise((done) => {
      const textsOf = ({ target, addedNodes }) => [target.data, ...[...addedNodes].map((node) => node.textContent)];
      const observer = new MutationObserver((changes) => {
        if (changes.flatMap(textsOf).some((text) => ${expected}.test(text))) done(observer.disconnect());
      });
      observer.observe(document.body, { subtree: true, childList: true, characterData: true });
    });
    const since = performance.now();
    ${action};
    await shown;
    // The browser calls these before it paints a frame, so wait for the second one.
    for (let frame = 0; frame < 2; frame += 1) await new Promise(requestAnimationFrame);
    return performance.now() - since;
  })()`);

const press = (name: string) => `button('${name}').click()`;
const type = (text: string) => `
  const field = [...document.querySelectorAll('input')].filter(isVisible).at(-1);
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value').set.call(field, '${text}');
  field.dispatchEvent(new Event('input', { bubbles: true }))`;

const LINE: Partial<RmaLine> = {
  PartId: 'KBB10658/01',
  Quantity: '1',
  SerialId: 'K100200300',
  ServiceType: 'ADV',
  ReturnType: 'STD',
  TurnAroundTime: '72',
  DeliveryWindow: '13',
};

/** Fills the form with lines that a person would type for an hour. */
const fillIn = (page: Page): Promise<void> => {
  const rmaLines = Array.from({ length: LINES }, (_, Id) => ({ ...LINE, Id }));
  return page.evaluate(`(() => {
    const root = document.getElementById('root');
    const parts = [root[Object.keys(root).find((key) => key.startsWith('__reactContainer'))]];
    while (!parts.at(-1).memoizedProps?.store) parts.push(...[parts.at(-1).sibling, parts.pop().child].filter(Boolean));
    const { store } = parts.at(-1).memoizedProps;
    store.dispatch({ type: 'newRma/BACK_FROM_LINES_VIEW', payload: ${JSON.stringify({ rmaLines })} });
  })()`);
};

interface Engine {
  /** Ends the name of each figure. */
  readonly name: string;
  /** Flags for the browser's own engine. */
  readonly flags: readonly string[];
  /** How many times slower the processor is made. */
  readonly slowness: number;
  /** How long each step may take, in milliseconds. */
  readonly budget: Readonly<Record<Step, number>>;
}

type Step = 'opened' | 'filtered' | 'searched' | 'answered' | 'ordered';

const FIGURES: Readonly<Record<Step, string>> = {
  opened: `My RMAs opened with ${RMAS} RMAs`,
  filtered: 'My RMAs filtered',
  searched: `the part search opened with ${PARTS} parts`,
  answered: 'the part search answered to a letter',
  ordered: `"Order RMA" with ${LINES} lines until the RMA stands in the list`,
};

const ENGINES: readonly Engine[] = [
  {
    name: '',
    flags: [],
    slowness: 1,
    budget: { opened: 400, filtered: 100, searched: 400, answered: 100, ordered: 500 },
  },
  {
    // Phones run the code as it was written, without a compiler. The database would not run with none at all.
    name: ', as on a cheap phone',
    flags: ['--no-opt', '--no-maglev', '--no-sparkplug'],
    slowness: 6,
    // About 1.4 times a quiet run. At twice, a step could take double and nobody would notice.
    budget: { opened: 1500, filtered: 500, searched: 1600, answered: 520, ordered: 2700 },
  },
];

async function play(executablePath: string, { flags, slowness }: Engine): Promise<Readonly<Record<Step, number[]>>> {
  const sandbox = await startSandbox({ port: 0 });
  sandbox.controls.sizeNewDatabases(RMAS);
  await sandbox.controls.changeData('ENGINEER', largeContract('C-SE10410', PLACES, PARTS), MODULE);
  const browser = await chromium.launch({ executablePath, args: [`--js-flags=${flags.join(' ')}`] });
  const phone = await Phone.unpack(browser, sandbox);
  const { page } = phone;
  await phone.belongsTo('A field engineer', '1234');
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.press('RMA');
  // Measure only the phone, without the back end.
  await phone.loseNetwork();
  const session = await phone.context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowness });

  const times: Record<Step, number[]> = { opened: [], filtered: [], searched: [], answered: [], ordered: [] };
  for (let round = 0; round < ROUNDS; round += 1) {
    await phone.isOn('RMA');
    times.opened.push(await timed(page, press('My RMAs'), /out of [1-9]\d* items found/));
    for (const query of QUERIES) times.filtered.push(await timed(page, type(query), /out of \d+ items found/));
    await phone.press('New');
    await phone.press('Add Line');
    await phone.isOn('New RMA Line');
    // The title comes before the form.
    await page.getByRole('button', { name: 'Part ID', exact: true }).waitFor();
    times.searched.push(await timed(page, press('Part ID'), /out of [1-9]\d* items found/));
    for (const letter of LETTERS) times.answered.push(await timed(page, type(letter), /out of \d+ items found/));
    await phone.press('Back');
    await phone.isOn('New RMA Line');
    await phone.press('Back');
    await phone.isOn('RMA Creation');
    await fillIn(page);
    times.ordered.push(await timed(page, press('Order RMA'), /RMA Number: -\d{13}/));
    await phone.press('Back');
  }
  await browser.close();
  await sandbox.stop();
  return times;
}

export async function benchRma(executablePath: string): Promise<boolean> {
  buildForBrowser();
  const outcomes: boolean[] = [];
  for (const engine of ENGINES) {
    const times = await play(executablePath, engine);
    for (const step of Object.keys(FIGURES) as Step[]) {
      const name = FIGURES[step] + engine.name;
      outcomes.push(report({ name, value: median(times[step]), unit: 'ms', budget: { atMost: engine.budget[step] } }));
    }
  }
  return outcomes.every(Boolean);
}
