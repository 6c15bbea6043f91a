import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { exportForBrowser } from '../scripts/build';

/** Builds the page of a folder beside this file as a release; answers where it lies now. */
export function buildPage(name: string): string {
  const folder = mkdtempSync(join(tmpdir(), `bench-${name}-`));
  exportForBrowser(folder, join(__dirname, name));
  return folder;
}
