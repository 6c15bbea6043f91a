import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { System } from './native/Device';

/** Where a phone looks for the sandbox when its build names no other back end. */
const HERE = 'http://localhost:8080';

export function bundleFile(system: System): string {
  const folder = join(process.env.PHONE_BUNDLES ?? '', '_expo', 'static', 'js', system);
  const [name = ''] = readdirSync(folder);
  return join(folder, name);
}

export const bundleFor = (system: System, sandbox: string): string =>
  readFileSync(bundleFile(system), 'utf8').replaceAll(HERE, sandbox);
