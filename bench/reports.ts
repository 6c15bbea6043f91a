import { chromium, type Page } from 'playwright-core';
import { Phone } from '../e2e/phone';
import { startSandbox } from '../sandbox/server';
import { buildForBrowser } from '../scripts/build';
import { median, report } from './report';

const ROUNDS = 5;

const MONTHS = Array.from({ length: 24 }, (_, month) => ({
  eventDate: `${2025 + Math.floor(month / 12)}${String((month % 12) + 1).padStart(2, '0')}`,
  totalReturn: 6 + month,
  noInfo: 1,
  nff: month,
  scrap: 2,
  repaired: 3,
}));
const PRODUCTS = Array.from({ length: 2000 }, (_, product) => ({
  pqatLevel2Type: 'Radio',
  pqatProductName: `Radio ${product}`,
  productNo: `KRU ${product}`,
  scrapPicturesFlag: product % 2,
  events: MONTHS,
}));

/** The time from a press until its result is drawn. With `answer`, the time starts when that answer arrives. */
const timed = (page: Page, button: string, drawn: string, answer = '') =>
  page.evaluate<number>(`new Promise((resolve) => {
    let begun = ${answer ? 'undefined' : 'performance.now()'};
    const original = window.fetch;
    window.fetch = async (...question) => {
      const response = await original(...question);
      if (${Boolean(answer)} && String(question[0]).includes('${answer}')) begun = performance.now();
      return response;
    };
    const watch = new MutationObserver(() => {
      if (begun === undefined || !document.querySelector('${drawn}')) return;
      watch.disconnect();
      window.fetch = original;
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - begun)));
    });
    watch.observe(document.body, { childList: true, subtree: true });
    [...document.querySelectorAll('button')].find((one) => (one.ariaLabel ?? one.textContent) === '${button}').click();
  })`);

export async function benchReports(executablePath: string): Promise<boolean> {
  buildForBrowser();
  const sandbox = await startSandbox({ port: 0 });
  const browser = await chromium.launch({ executablePath });
  const phone = await Phone.unpack(browser, sandbox);
  await phone.belongsTo('A field engineer', '1234');
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.press('Insights');
  await phone.press('Insights via Return Volume');
  const body = JSON.stringify(PRODUCTS);
  const headers = { 'vantor-authenticated': 'true' };
  await phone.context.route('**/NffReportHwReturnInsights3*', (route) =>
    route.fulfill({ body, headers, contentType: 'application/json' }),
  );

  const searched: number[] = [];
  const charted: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    await phone.press('Clear');
    await phone.page.getByLabel('Product Name:').fill('radio');
    await phone.page.locator('button:enabled', { hasText: 'Search' }).waitFor();
    searched.push(await timed(phone.page, 'Search', '[aria-label="Chart of KRU 0"]', 'NffReportHwReturnInsights3'));
    charted.push(await timed(phone.page, 'Chart of KRU 0', 'svg[role=img]'));
    await phone.press('Back');
  }
  await browser.close();
  await sandbox.stop();

  const figure = (name: string, times: readonly number[], atMost: number) =>
    report({ name, value: median(times), unit: 'ms', budget: { atMost } });
  return [
    figure('a report of 2,000 products and 24 months each, from answer to table', searched, 500),
    figure('a chart of 24 months opened', charted, 200),
  ].every(Boolean);
}
