let code: string | undefined;

const twoDigits = (number: number) => String(Math.floor(number)).padStart(2, '0');

function readCode(): string {
  const offset = -new Date().getTimezoneOffset();
  const minutes = Math.abs(offset);
  return `GMT ${offset > 0 ? '+' : '-'}${twoDigits(minutes / 60)}:${twoDigits(minutes % 60)}`;
}

/** The difference between the phone's clock and UTC, such as "GMT +02:00". It is read once in each run of the app. */
export const getTimeZoneCode = (): string => {
  code ??= readCode();
  return code;
};
