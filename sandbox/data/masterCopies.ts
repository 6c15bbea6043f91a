import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { lasting } from '../control';
import { number } from '../fields';
import { findPerson, type Person } from '../people';
import { type World, worldPart } from '../world';
import { MasterCopy } from './masterCopy';

export const DEFAULT_MODULE = '000000000000000000000000';
const MODULE_ID = /^[0-9a-f]{24}$/;
const ENDING = '.master.db';

const opened = worldPart('masterCopies', () => new Map<string, Promise<MasterCopy>>(), { kept: false });
/** Undefined means the usual size. */
const newCopies = worldPart('newMasterCopies', (): { rmas?: number } => ({}));

/** The master copy of one user's module database. It is made when somebody first asks for it. */
export function masterCopy(world: World, person: Person, moduleId: string): Promise<MasterCopy> {
  // The id becomes part of a file name.
  if (!MODULE_ID.test(moduleId)) throw new Error(`"${moduleId}" is no module id`);
  const name = `${person.signum}_${moduleId}${ENDING}`;
  const all = world.read(opened);
  const known = all.get(name);
  if (known) return known;
  const copy = MasterCopy.open(join(world.files, name), person, world.read(newCopies));
  all.set(name, copy);
  copy.catch(() => all.delete(name));
  return copy;
}

/** Finds it by user id, for controls, where a person may mistype the id. */
export async function masterCopyOf(world: World, signum: string, moduleId: string): Promise<MasterCopy> {
  const person = findPerson(world, signum);
  if (!person) throw new Error(`Nobody is called ${signum}`);
  return masterCopy(world, person, moduleId);
}

/** All master copies that one user has, with the ids of their modules. */
export async function masterCopiesOf(
  world: World,
  person: Person,
): Promise<readonly (readonly [string, MasterCopy])[]> {
  const start = `${person.signum}_`;
  const ids = readdirSync(world.files)
    .filter((name) => name.startsWith(start) && name.endsWith(ENDING))
    .map((name) => name.slice(start.length, -ENDING.length));
  return Promise.all(ids.map(async (id) => [id, await masterCopy(world, person, id)] as const));
}

export async function closeMasterCopies(world: World): Promise<void> {
  const all = [...world.read(opened).values()];
  world.read(opened).clear();
  for (const copy of await Promise.allSettled(all)) if (copy.status === 'fulfilled') await copy.value.close();
}

export const masterCopyControls = (world: World) => ({
  sizeNewDatabases: lasting(
    'New databases have this many RMAs: 33000 make one of 50 MB.',
    [number('RMAs', 33_000)],
    (rmas) => {
      world.change(newCopies, (size) => {
        size.rmas = rmas;
      });
    },
  ),
});
