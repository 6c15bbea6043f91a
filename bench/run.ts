import { findChromium } from '../scripts/chromium';
import { benchAnalytics } from './analytics';
import { benchData } from './data';
import { benchList } from './list';
import { benchReports } from './reports';
import { benchRma } from './rma';
import { benchSignIn } from './signIn';
import { benchStart } from './start';

async function main(): Promise<void> {
  const chromium = findChromium();
  const outcomes = [
    await benchStart(chromium),
    await benchSignIn(chromium),
    await benchList(chromium),
    await benchAnalytics(chromium),
    await benchData(chromium),
    await benchReports(chromium),
    await benchRma(chromium),
  ];
  process.exitCode = outcomes.every(Boolean) ? 0 : 1;
}

void main();
