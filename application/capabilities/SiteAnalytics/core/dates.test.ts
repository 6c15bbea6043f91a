import { dtFormatForSA } from './dates';

const zone = process.env.TZ;
beforeAll(() => {
  process.env.TZ = 'Europe/Stockholm';
});
afterAll(() => {
  process.env.TZ = zone;
});

test.each([
  ['2021-03-04T23:30:00Z', '2021-03-05 00:30:00 +01:00'],
  ['2021-07-04T10:00:00', '2021-07-04 12:00:00 +02:00'],
  ['2021-03-04T10:00:00+05:00', '2021-03-04 06:00:00 +01:00'],
  ['2021-03-04T10:00:00Z Completed', '2021-03-04 11:00:00 +01:00'],
  ['soon', 'soon'],
  [null, ''],
])('the date %s of the server reads %s in Stockholm', (date, text) => {
  expect(dtFormatForSA(date)).toBe(text);
});
