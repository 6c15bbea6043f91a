import { files } from '.';

test('a folder lists its own files, and a file keeps the time at which it was written', async () => {
  const now = vi.spyOn(Date, 'now').mockReturnValue(1000);
  await files.write('/guides/new.pdf', 'guide');
  now.mockReturnValue(2000);
  await files.move('/guides/new.pdf', '/guides/guide.pdf');
  for (const path of ['/guides/old/guide.pdf', '/guidesOfOthers.pdf']) await files.write(path, '');

  expect(await files.list('/guides')).toEqual(['/guides/guide.pdf']);
  expect(await files.list('/nowhere')).toEqual([]);
  expect(await files.writtenAt('/guides/guide.pdf')).toBe(1000);
  await files.write('/guides/guide.pdf', 'newer');
  expect(await files.writtenAt('/guides/guide.pdf')).toBe(2000);
  await expect(files.writtenAt('/nowhere')).rejects.toThrow('ENOENT');
});
