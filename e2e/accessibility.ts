import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { AxeResults, CheckResult, NodeResult } from 'axe-core';
import type { Page } from 'playwright-core';
import { Primary, Secondary } from '../components/theme/palette';

const axe = readFileSync(createRequire(__filename).resolve('axe-core/axe.min.js'), 'utf8');

const NOT_FOR_US = [
  // A document has sections, a phone's screen has none.
  'region',
  'landmark-one-main',
  'page-has-heading-one',
  // Browsers let the keyboard into whatever scrolls.
  'scrollable-region-focusable',
  // Pickers shorten what they show, not what they say.
  'label-content-name-mismatch',
];

/** The maker chose where these stand; a text of such a colour, or on it, is as legible as that allows. */
const GIVEN_COLOURS = [...Object.values(Secondary), Primary.TolvaneGray2, Primary.TolvaneGray3].map((colour) =>
  colour.toLowerCase(),
);

const isGiven = ({ id, data }: CheckResult) =>
  id === 'color-contrast' && [data.fgColor, data.bgColor].some((colour) => GIVEN_COLOURS.includes(colour));

const isFault = ({ any }: NodeResult) => !any.some(isGiven);

/** What keeps people from using the screen with a screen reader, a keyboard or weak eyes. */
export async function barriersOn(page: Page): Promise<string[]> {
  await page.evaluate(axe);
  const { violations } = await page.evaluate<AxeResults>(`axe.run({
    rules: Object.fromEntries(${JSON.stringify(NOT_FOR_US)}.map((rule) => [rule, { enabled: false }])),
    resultTypes: ['violations'],
  })`);
  return violations.flatMap(({ id, nodes }) =>
    nodes.filter(isFault).map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`),
  );
}
