import { askedAhead } from './askedAhead';

test('an early answer serves one caller who asks the same; after a failure the question is asked again', async () => {
  const asked: string[] = [];
  const { askAhead, ask, forget } = askedAhead(async (subject: string) => {
    asked.push(subject);
    if (asked.length === 1) throw new Error('no network yet');
    return asked.length;
  });
  askAhead('a');
  expect(await ask('a')).toBe(2);
  askAhead('a');
  expect([await ask('a'), await ask('a')]).toEqual([3, 4]);
  askAhead('a');
  expect(await ask('b')).toBe(6);
  askAhead('a');
  forget();
  expect(await ask('a')).toBe(8);
});
