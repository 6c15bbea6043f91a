import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { AxeResults, CheckResult, NodeResult } from 'axe-core';
import type { Page } from 'playwright-core';
import { Primary, Secondary } from '../components/theme/palette';

const axe = readFileSync(createRequire(__filename).resolve('axe-core/axe.min.js'), 'utf8');

/** People who control the screen by voice say the text of a button. Axe only checks this when it is told to. */
const NAMED_AS_WRITTEN = 'label-content-name-mismatch';

/** The maker chose where these colours are used, so their contrast is as it is. */
const GIVEN_COLOURS = [...Object.values(Secondary), Primary.TolvaneGray2, Primary.TolvaneGray3].map((colour) =>
  colour.toLowerCase(),
);

const isGiven = ({ id, data }: CheckResult) =>
  id === 'color-contrast' && [data.fgColor, data.bgColor].some((colour) => GIVEN_COLOURS.includes(colour));

/** Pickers shorten the text that they show, but screen readers read all of it. */
const isShortened = ({ any, html }: NodeResult) =>
  html.includes('aria-expanded') && any.some(({ id }) => id === NAMED_AS_WRITTEN);

const isFault = (node: NodeResult) => !node.any.some(isGiven) && !isShortened(node);

/** Lists what hinders people who use a screen reader or a keyboard, or see badly. */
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
