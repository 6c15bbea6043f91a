import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { System } from './native/Device';

/** A build that names no back end looks for it here. */
const HERE = 'http://localhost:8080';

export function bundleFile(system: System): string {
  const folder = join(process.env.PHONE_BUNDLES ?? '', '_expo', 'static', 'js', system);
  const [name = ''] = readdirSync(folder);
  return join(folder, name);
}

export const bundleFor = (system: System, sandbox: string): string =>
  readFileSync(bundleFile(system), 'utf8').replaceAll(HERE, sandbox);
