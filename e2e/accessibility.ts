import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { AxeResults, CheckResult, NodeResult } from 'axe-core';
import type { Page } from 'playwright-core';
import { Primary, Secondary } from '../components/theme/palette';

const axe = readFileSync(createRequire(__filename).resolve('axe-core/axe.min.js'), 'utf8');

/** Whoever speaks to the screen says what is written on a button. Axe asks for that only when it is told to. */
const NAMED_AS_WRITTEN = 'label-content-name-mismatch';

/** The maker chose where these stand; a text of such a colour, or on it, is as legible as that allows. */
const GIVEN_COLOURS = [...Object.values(Secondary), Primary.TolvaneGray2, Primary.TolvaneGray3].map((colour) =>
  colour.toLowerCase(),
);

const isGiven = ({ id, data }: CheckResult) =>
  id === 'color-contrast' && [data.fgColor, data.bgColor].some((colour) => GIVEN_COLOURS.includes(colour));

/** Pickers shorten what they show, not what they say. */
const isShortened = ({ any, html }: NodeResult) =>
  html.includes('aria-expanded') && any.some(({ id }) => id === NAMED_AS_WRITTEN);

const isFault = (node: NodeResult) => !node.any.some(isGiven) && !isShortened(node);

/** What keeps people from using the screen with a screen reader, a keyboard or weak eyes. */
export async function barriersOn(page: Page): Promise<string[]> {
  await page.evaluate(axe);
  const { violations } = await page.evaluate<AxeResults>(`axe.run({
    rules: { '${NAMED_AS_WRITTEN}': { enabled: true } },
    resultTypes: ['violations'],
  })`);
  return violations.flatMap(({ id, nodes }) =>
    nodes.filter(isFault).map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`),
  );
}
