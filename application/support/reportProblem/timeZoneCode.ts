let code: string | undefined;

const twoDigits = (number: number) => String(Math.floor(number)).padStart(2, '0');

function readCode(): string {
  const offset = -new Date().getTimezoneOffset();
  const minutes = Math.abs(offset);
  return `GMT ${offset > 0 ? '+' : '-'}${twoDigits(minutes / 60)}:${twoDigits(minutes % 60)}`;
}

/** How far the phone's clock is from UTC, such as "GMT +02:00"; for the whole run as it was when first asked. */
export const getTimeZoneCode = (): string => {
  code ??= readCode();
  return code;
};
