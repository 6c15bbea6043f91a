import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { AxeResults, CheckResult, NodeResult } from 'axe-core';
import type { Page } from 'playwright-core';
import { Primary, Secondary } from '../components/theme/palette';

const axe = readFileSync(createRequire(__filename).resolve('axe-core/axe.min.js'), 'utf8');

const NOT_FOR_US = [
  // These rules are for documents with sections, not for the screens of an app.
  'region',
  'landmark-one-main',
  'page-has-heading-one',
  // Browsers give the keyboard access to everything that scrolls.
  'scrollable-region-focusable',
  // Pickers shorten the text that they show, but screen readers read all of it.
  'label-content-name-mismatch',
];

/** The maker chose where these colours are used, so their contrast is as it is. */
const GIVEN_COLOURS = [...Object.values(Secondary), Primary.TolvaneGray2, Primary.TolvaneGray3].map((colour) =>
  colour.toLowerCase(),
);

const isGiven = ({ id, data }: CheckResult) =>
  id === 'color-contrast' && [data.fgColor, data.bgColor].some((colour) => GIVEN_COLOURS.includes(colour));

const isFault = ({ any }: NodeResult) => !any.some(isGiven);

/** Lists what hinders people who use a screen reader or a keyboard, or see badly. */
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
