import { fileNameOf } from './fileNameOf';

test.each([
  ['photos.apk', 'photos.apk'],
  ['../../databases/main.db', 'main.db'],
  ['..\\photos.apk', 'photos.apk'],
  ['folder/..', 'id.apk'],
  ['', 'id.apk'],
  [undefined, 'id.apk'],
  ['a?b#c%2F.apk', 'a_b_c_2F.apk'],
])('the file that a server calls %j is stored as %s', (given, name) => {
  expect(fileNameOf(given, 'id.apk')).toBe(name);
});
