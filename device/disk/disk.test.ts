import { BLOCK_SIZE, BlockFiles } from './BlockFiles';
import { Disk } from './Disk';
import { endStorageAtChange, failStorage } from './testing/storage';

const bytes = (text: string) => new TextEncoder().encode(text);

const contentOf = async (disk: Disk, path: string) => {
  await disk.hold(path);
  return disk.change((files) => {
    const file = files.get(path);
    if (!file) return undefined;
    const content = new Uint8Array(file.size);
    files.read(file, content, 0);
    return new TextDecoder().decode(content);
  });
};

const write = (disk: Disk, texts: Record<string, string>) =>
  disk.change((files) => {
    for (const [path, text] of Object.entries(texts)) {
      if (files.get(path)) files.remove(path);
      files.write(files.create(path), bytes(text), 0);
    }
  });

test('a file behaves like one piece of memory, and undoing the changes restores it', () => {
  const files = new BlockFiles();
  const file = files.create('/f');
  files.settle();
  let expected = new Uint8Array(0);
  let settled = expected;
  // Every run makes the same changes.
  let seed = 7;
  const random = (below: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % below;
  };

  for (let step = 0; step < 400; step += 1) {
    const offset = random(3 * BLOCK_SIZE);
    const kind = random(10);
    if (kind < 6) {
      const part = new Uint8Array(random(BLOCK_SIZE + 100)).fill(random(255) + 1);
      if (part.length === 0) continue;
      const grown = new Uint8Array(Math.max(expected.length, offset + part.length));
      grown.set(expected);
      grown.set(part, offset);
      expected = grown;
      files.write(file, part, offset);
    } else if (kind < 8) {
      const cut = new Uint8Array(offset);
      cut.set(expected.subarray(0, offset));
      expected = cut;
      files.truncate(file, offset);
    } else if (kind === 8) {
      files.settle();
      settled = expected;
    } else {
      files.revert();
      expected = settled;
    }
    const content = new Uint8Array(expected.length + 10);
    expect(files.read(file, content, 0)).toBe(expected.length);
    expect(Buffer.compare(content.subarray(0, expected.length), expected)).toBe(0);
  }
});

test.each([
  ['lost', false, 'old'],
  ['stored', true, 'new'],
])('an app that ends when a change of several files is %s leaves them all %3$s', async (name, isStored, expected) => {
  const disk = new Disk(name);
  await write(disk, { '/a': 'old', '/b': 'old' });
  const ended = endStorageAtChange(1, isStored);
  write(disk, { '/a': 'new', '/b': 'new' }).catch(() => {});
  await ended;
  const restarted = new Disk(name);
  expect([await contentOf(restarted, '/a'), await contentOf(restarted, '/b')]).toEqual([expected, expected]);
});

test('a change that a full storage cannot take fails as a whole, and the next one succeeds', async () => {
  const disk = new Disk('full');
  await write(disk, { '/a': 'old' });
  failStorage();
  await expect(write(disk, { '/a': 'too large', '/b': 'too' })).rejects.toThrow('ENOSPC');
  expect([await contentOf(disk, '/a'), await contentOf(disk, '/b')]).toEqual(['old', undefined]);
  await write(disk, { '/a': 'new' });
  expect(await contentOf(new Disk('full'), '/a')).toBe('new');
});

test('a disk that another tab uses stays closed until it is free', async () => {
  let isFree = false;
  const disk = new Disk('owned', async () => {
    if (!isFree) throw new Error('taken');
  });
  await expect(write(disk, { '/a': 'x' })).rejects.toThrow('taken');
  isFree = true;
  await write(disk, { '/a': 'x' });
  expect(await contentOf(disk, '/a')).toBe('x');
});
