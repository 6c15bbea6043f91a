import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { exportForBrowser } from '../scripts/build';

/** Builds a release of the page in this folder. Answers the folder with the result. */
export function buildPage(name: string): string {
  const folder = mkdtempSync(join(tmpdir(), `bench-${name}-`));
  exportForBrowser(folder, join(__dirname, name));
  return folder;
}
