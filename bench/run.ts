import { findChromium } from '../scripts/chromium';
import { benchStart } from './start';

async function main(): Promise<void> {
  const outcomes = [await benchStart(findChromium())];
  process.exitCode = outcomes.every(Boolean) ? 0 : 1;
}

void main();
