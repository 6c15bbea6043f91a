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

export async function benchRma(executablePath: string): Promise<boolean> {
  buildForBrowser();
  const sandbox = await startSandbox({ port: 0 });
  sandbox.controls.sizeNewDatabases(RMAS);
  await sandbox.controls.changeData('ENGINEER', largeContract('C-SE10410', PLACES, PARTS), MODULE);
  const browser = await chromium.launch({ executablePath });
  const phone = await Phone.unpack(browser, sandbox);
  const { page } = phone;
  await phone.belongsTo('A field engineer', '1234');
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.press('RMA');
  // Measure only the phone, without the back end.
  await phone.loseNetwork();

  const opened: number[] = [];
  const filtered: number[] = [];
  const searched: number[] = [];
  const answered: number[] = [];
  const ordered: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    await phone.isOn('RMA');
    opened.push(await timed(page, press('My RMAs'), /out of [1-9]\d* items found/));
    for (const query of QUERIES) filtered.push(await timed(page, type(query), /out of \d+ items found/));
    await phone.press('New');
    await phone.press('Add Line');
    await phone.isOn('New RMA Line');
    // The title comes before the form.
    await page.getByRole('button', { name: 'Part ID', exact: true }).waitFor();
    searched.push(await timed(page, press('Part ID'), /out of [1-9]\d* items found/));
    for (const letter of LETTERS) answered.push(await timed(page, type(letter), /out of \d+ items found/));
    await phone.press('Back');
    await phone.isOn('New RMA Line');
    await phone.press('Back');
    await phone.isOn('RMA Creation');
    await fillIn(page);
    ordered.push(await timed(page, press('Order RMA'), /RMA Number: -\d{13}/));
    await phone.press('Back');
  }
  await browser.close();
  await sandbox.stop();

  const figure = (name: string, times: readonly number[], atMost: number) =>
    report({ name, value: median(times), unit: 'ms', budget: { atMost } });
  return [
    figure(`My RMAs opened with ${RMAS} RMAs`, opened, 400),
    figure('My RMAs filtered', filtered, 100),

    figure(`the part search opened with ${PARTS} parts`, searched, 400),
    figure('the part search answered to a letter', answered, 100),
    figure(`"Order RMA" with ${LINES} lines until the RMA stands in the list`, ordered, 500),
  ].every(Boolean);
}
