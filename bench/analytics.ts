import { rmSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { startSandbox } from '../sandbox/server';
import { buildPage } from './build';
import { median, report } from './report';

const ROUNDS = 5;

/** Measures reports and drawings of a large radio node. */
export async function benchAnalytics(executablePath: string): Promise<boolean> {
  const folder = buildPage('analytics');
  const sandbox = await startSandbox({ port: 0, webApp: folder });
  const browser = await chromium.launch({ executablePath });
  const measured: Record<'opened' | 'stepped' | 'drawn' | 'zoomed', number[]> = {
    opened: [],
    stepped: [],
    drawn: [],
    zoomed: [],
  };
  for (let round = 0; round < ROUNDS; round += 1) {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    const page = await context.newPage();
    await page.goto(sandbox.address);
    await page.getByTestId('report').waitFor();
    const run = (name: string) => page.evaluate<number>(`bench.${name}()`);
    measured.opened.push(await run('openReport'));
    await page.waitForTimeout(300);
    measured.stepped.push(await run('step'));
    measured.drawn.push(await run('openDiagram'));
    await page.waitForTimeout(300);
    measured.zoomed.push(await run('zoom'));
    await context.close();
  }
  await browser.close();
  await sandbox.stop();
  rmSync(folder, { recursive: true, force: true });

  const figure = (name: string, values: readonly number[], unit: 'ms' | 'cells', atMost: number) =>
    report({ name, value: median(values), unit, budget: { atMost } });
  return [
    figure('a report of 2,000 rows opened', measured.opened, 'ms', 400),
    figure('drawn anew when its columns move', measured.stepped, 'cells', 0),
    figure('a diagram of 200 units and 400 cables drawn', measured.drawn, 'ms', 500),
    figure('a frame while it is zoomed', measured.zoomed, 'ms', 17.5),
  ].every(Boolean);
}
