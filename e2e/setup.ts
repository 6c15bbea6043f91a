import { buildForBrowser } from '../scripts/build';
import { findChromium } from '../scripts/chromium';

/** Runs once before all flows, which share the browser and the build. `WEB_APP` names the folder of another build. */
export function setup(): void {
  process.env.CHROMIUM = findChromium();
  if (process.env.WEB_APP) return;
  buildForBrowser();
  process.env.WEB_APP = 'dist';
}
