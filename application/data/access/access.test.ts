import { DataAccess } from '.';

test('a global item without a value reads as empty text, and one that is no JSON fails', async () => {
  const { setGlobalItem, getGlobalItem, removeGlobalItem } = DataAccess.async;
  const cases: [unknown, unknown][] = [
    [{ a: [1] }, { a: [1] }],
    [[], []],
    [0, ''],
    [false, ''],
    [null, ''],
    [undefined, ''],
    ['', ''],
  ];
  for (const [value, read] of cases) {
    await setGlobalItem('item', value);
    expect(await getGlobalItem('item')).toEqual(read);
  }
  await removeGlobalItem('item');
  expect(await getGlobalItem('item')).toBe('');
  localStorage.setItem('item', 'plain text');
  await expect(getGlobalItem('item')).rejects.toThrow();
});
