import { files } from '../../../device/files';

export const journalOf = (path: string): string => `${path}-journal`;

const oldOf = (path: string): string => `${path}.old`;

async function moveIfExists(from: string, to: string): Promise<void> {
  if (await files.exists(from)) await files.move(from, to);
}

export async function removeIfExists(path: string): Promise<void> {
  if (await files.exists(path)) await files.remove(path);
}

/**
 * Ends a swap that was cut off: the old file comes back unless the new one is in place. Each journal stays with its own
 * file, since it would ruin another one.
 */
export async function finishSwap(path: string): Promise<void> {
  const old = oldOf(path);
  if (!(await files.exists(old))) return;
  if (await files.exists(path)) {
    await removeIfExists(journalOf(old));
    await files.remove(old);
  } else {
    await moveIfExists(journalOf(old), journalOf(path));
    await files.move(old, path);
  }
}

/** Puts another file in the place of a database. The old one stays until the new one is there. */
export async function swapFile(path: string, replacement: string): Promise<void> {
  await moveIfExists(path, oldOf(path));
  try {
    await moveIfExists(journalOf(path), journalOf(oldOf(path)));
    await files.move(replacement, path);
  } finally {
    await finishSwap(path);
  }
}
