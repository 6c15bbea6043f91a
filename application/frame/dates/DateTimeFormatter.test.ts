const MOMENT = '2026-12-17T17:26:30Z';

/** The formatter after a fresh start of the app, on a phone with this language and time zone. */
async function formatterFor(languageCode = 'en', regionCode = 'US', zone = 'Europe/Berlin') {
  vi.resetModules();
  vi.stubEnv('TZ', zone);
  const { deviceInformation: device } = await import('../../../device/info');
  vi.spyOn(device, 'locales').mockReturnValue([{ languageCode, regionCode }]);
  return import('./DateTimeFormatter');
}

afterEach(() => {
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

test('a date and time stand in the zone of the phone', async () => {
  const { formatDateTime, dateNoTime } = await formatterFor();

  expect(formatDateTime(MOMENT)).toBe('December 17, 2026 6:26 PM GMT+0100');
  expect(formatDateTime(MOMENT, false)).toBe('December 17, 2026 6:26 PM');
  expect(formatDateTime(MOMENT, true, true)).toBe('December 17, 2026');
  expect(dateNoTime('2026-12-17T23:30:00Z')).toBe('December 18, 2026');
  expect((await formatterFor('en', 'US', 'America/New_York')).formatDateTime('2026-07-01T02:00:00Z')).toBe(
    'June 30, 2026 10:00 PM GMT-0400',
  );
});

test('a day without a time is that day everywhere', async () => {
  const { formatDateString, dateNoTime } = await formatterFor('en', 'US', 'America/New_York');
  const inFigures = new Date(2026, 11, 17).toLocaleDateString();
  expect([formatDateString('2026-12-17'), dateNoTime('2026-12-17')]).toEqual([inFigures, 'December 17, 2026']);
});

test.each([
  ['de', 'AT', '17. Dezember 2026'],
  ['fr', 'BE', '17 décembre 2026'],
  ['en', 'GB', '17 December 2026'],
  ['xx', 'YY', 'December 17, 2026'],
])('a phone in %s-%s writes %s from the first date on', async (language, region, expected) => {
  for (const format of ['formatDateTime', 'dateNoTime', 'formatTimezone'] as const) {
    const formatter = await formatterFor(language, region);
    expect(formatter[format](MOMENT).slice(0, expected.length)).toBe(expected);
  }
});

test('what is no date stays as it is', async () => {
  const { formatDateTime, dateNoTime, formatTimezone, formatDateString, isToday, checkIsDate } = await formatterFor();

  for (const format of [formatDateTime, dateNoTime, formatTimezone, formatDateString]) {
    expect([format(''), format(undefined), format(null)]).toEqual(['', undefined, null]);
  }
  expect([formatDateTime('soon'), dateNoTime('soon')]).toEqual(['soon', 'soon']);
  expect(formatTimezone('soon', '(UTC+01:00) Amsterdam, Berlin')).toBe('Invalid Date');
  expect([isToday(''), isToday('soon'), checkIsDate('soon'), checkIsDate('17/12/2026')]).toEqual(Array(4).fill(false));
  expect([checkIsDate(MOMENT), checkIsDate('2026-12-17')]).toEqual([true, true]);
});

test.each([
  [undefined, 'December 17, 2026 6:26 PM'],
  ['(UTC+01:00) Amsterdam, Berlin, Bern', 'December 17, 2026 6:26 PM'],
  ['(UTC-06:00) Guadalajara, Mexico City, Monterrey', 'December 17, 2026 11:26 AM'],
  ['(UTC+05:30) Kolkata', 'December 17, 2026 10:56 PM'],
  ['(UTC+08:00) Kuala Lumpur, Singapore', 'December 18, 2026 1:26 AM'],
  ['(UTC+07:00) Bangkok, Hanoi, Jakarta', 'December 18, 2026 12:26 AM'],
  ['(UTC-05:00) Indiana (East)', 'December 17, 2026 12:26 PM'],
  ['(UTC-05:00) Eastern Time (US & Canada)', 'December 17, 2026 12:26 PM'],
  ['(UTC+05:30) Sri Jayawardenepura', 'December 17, 2026 10:56 PM'],
  ['(UTC-09:30) Marquesas Islands', 'December 17, 2026 7:56 AM'],
  ['(UTC-07:00) La Paz, Mazatlan', 'December 17, 2026 10:26 AM'],
  ['(UTC+13:00) Samoa', 'December 18, 2026 6:26 AM'],
  ['(UTC) Coordinated Universal Time', 'December 17, 2026 5:26 PM'],
  ['somewhere', 'December 17, 2026 5:26 PM'],
])('a place labelled %s reads %s', async (label, expected) => {
  const { formatTimezone } = await formatterFor();
  expect(formatTimezone(MOMENT, label, true)).toBe(expected);
  expect(formatTimezone(MOMENT, label)).toBe(expected.replace(/ \d+:.*/, ''));
});

test.each([
  ['(UTC-08:00) Pacific Time (US & Canada)', 'July 1, 2026 5:30 AM'],
  ['(UTC-05:00) Indiana (East)', 'July 1, 2026 8:30 AM'],
])('in summer, a place labelled %s reads %s', async (label, expected) => {
  const { formatTimezone } = await formatterFor();
  expect(formatTimezone('2026-07-01T12:30:00Z', label, true)).toBe(expected);
});

test('a phone that does not know a zone goes by the next place of the label, or by its distance from UTC', async () => {
  class Fewer extends Intl.DateTimeFormat {
    constructor(locales?: string, options?: Intl.DateTimeFormatOptions) {
      if (/Kolkata|Dublin/.test(options?.timeZone ?? '')) throw new RangeError('Incorrect timeZone');
      super(locales, options);
    }
  }
  vi.stubGlobal('Intl', { ...Intl, DateTimeFormat: Fewer });
  const { formatTimezone } = await formatterFor();
  const at = (label: string) => formatTimezone('2026-07-01T12:30:00Z', label, true);
  expect(at('(UTC+05:30) Chennai, Kolkata, Mumbai, New Delhi')).toBe('July 1, 2026 6:00 PM');
  expect(at('(UTC+00:00) Dublin, Edinburgh, Lisbon, London')).toBe('July 1, 2026 1:30 PM');
});

test('today begins at midnight on the phone', async () => {
  const { isToday } = await formatterFor();
  vi.useFakeTimers({ now: new Date('2026-12-17T12:00:00+01:00') });

  expect([isToday('2026-12-17T00:30:00+01:00'), isToday('2026-12-16T23:30:00+01:00')]).toEqual([true, false]);
  vi.useRealTimers();
});

test('dates for the server are in UTC, with milliseconds', async () => {
  const { toFsmDateFormat } = await formatterFor();
  expect(toFsmDateFormat(new Date('2026-12-17T18:26:30+01:00'))).toBe('2026-12-17T17:26:30.000Z');
});
