import { endStorage } from '../disk/testing/storage';
import { documents } from '.';

const restarted = async () => {
  endStorage();
  vi.resetModules();
  return (await import('.')).documents;
};

test('finds by what a query says', async () => {
  const shelf = documents('queries');
  await shelf.insert({ name: 'a', size: 1, place: { id: 'x' }, 'odd "name\'': true });
  await shelf.insert({ name: 'b', size: '1', place: { id: null } });
  await shelf.insert({ name: 'c', size: 10 });
  await documents('others').insert({ name: 'a' });

  const found = async (...question: Parameters<typeof shelf.find>) =>
    (await shelf.find<{ name: string }>(...question)).map(({ name }) => name).join('');
  const byName = [
    [await found(), 'abc'],
    [await found({ size: 1 }), 'a'],
    [await found({ size: '1' }), 'b'],
    [await found({ name: undefined }), ''],
    [await found({ 'place.id': 'x' }), 'a'],
    [await found({ 'place.id': null }), 'b'],
    [await found({ 'odd "name\'': true }), 'a'],
    [await found({ place: { $exists: false } }), 'c'],
    [await found({ place: { $exists: true }, name: 'b' }), 'b'],
    [await found({ 'place.id': { $ne: 'x' } }), 'b'],
    [await found({ name: { $in: ['c', 'a', 'z'] } }), 'ac'],
    [await found({ name: { $in: [] } }, { limit: 1 }), ''],
    [await found({ 'place.id': { $in: ['x', undefined] } }), 'ac'],
    [await found({ 'place.id': { $in: ['x', undefined] } }, { sort: { name: -1 }, limit: 1 }), 'c'],
    [await found({ name: { $in: ['a', 'b', 'c'] } }, { sort: { name: -1 }, skip: 1, limit: 1 }), 'b'],
    [await found({}, { sort: { size: -1 }, skip: 1 }), 'ca'],
  ];
  expect(byName.map(([names]) => names)).toEqual(byName.map(([, expected]) => expected));
  expect(await shelf.find({ name: 'c' }, {}, { size: 0 })).toEqual([{ name: 'c', _id: expect.any(String) }]);
});

test('changes what it is told to, and no more', async () => {
  const shelf = documents('changes');
  const { _id } = await shelf.insert({ name: 'a', deep: { kept: 1 } });
  await shelf.insert({ name: 'b' });
  await shelf.insert({ name: 'b' });

  expect(await shelf.update({ _id }, { $set: { 'deep.new': 2, name: 'changed' } })).toBe(1);
  expect(await shelf.find({ _id })).toEqual([{ _id, name: 'changed', deep: { kept: 1, new: 2 } }]);
  expect(await shelf.update({ _id }, { other: true })).toBe(1);
  expect(await shelf.find({ _id })).toEqual([{ _id, other: true }]);
  expect(await shelf.update({ name: 'nobody' }, { $set: { name: 'x' } })).toBe(0);
  expect(await shelf.update({ name: 'nobody' }, { name: 'new' }, { upsert: true })).toBe(1);
  expect(await shelf.update({ name: 'b' }, { $set: { seen: true } }, { multi: true })).toBe(2);
  expect(await shelf.remove({ seen: true })).toBe(1);
  expect(await shelf.remove({}, true)).toBe(3);
  // An id is never used again.
  expect((await shelf.insert({}))._id).not.toBe(_id);
});

test('a restart finds what was there, in its order', async () => {
  const names = ['one', 'two', 'three'];
  await Promise.all(names.map((name) => documents('kept').insert({ name })));
  const found = await (await restarted())('kept').find<{ name: string }>();
  expect(found.map(({ name }) => name)).toEqual(names);
});
