import { endStorage, endStorageAtChange } from '../../../device/disk/testing/storage';

const PATH = '/databases/swapped.db';

async function restart() {
  endStorage();
  vi.resetModules();
  const { files } = await import('../../../device/files');
  return { files, ...(await import('./swapFiles')) };
}

test('an app that ends at any moment of a swap has one file, with its own journal', async () => {
  const found = new Set<string>();
  for (let course = 0; course < 14; course += 1) {
    const { files, removeIfExists, swapFile } = await restart();
    await removeIfExists(PATH);
    await files.write(PATH, 'old');
    await files.write(`${PATH}-journal`, 'of the old one');
    await files.write('/temporary/new', 'new');
    const ended = endStorageAtChange(1 + Math.floor(course / 2), course % 2 === 1);
    await Promise.race([ended, swapFile(PATH, '/temporary/new').catch(() => {})]);

    const restarted = await restart();
    await restarted.finishSwap(PATH);
    const content = await restarted.files.readText(PATH);
    found.add(content);
    expect(await restarted.files.exists(`${PATH}-journal`)).toBe(content === 'old');
    for (const leftover of [`${PATH}.old`, `${PATH}.old-journal`]) {
      expect(await restarted.files.exists(leftover)).toBe(false);
    }
  }
  expect([...found]).toEqual(['old', 'new']);
});
