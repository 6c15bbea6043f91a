const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const YEAR = 365.2425 * DAY;
const MONTH = YEAR / 12;

// Each unit with its letter, and up to which number it is used. Months and minutes share their letter.
const steps = [
  [MINUTE, 'm', 44],
  [HOUR, 'h', 21],
  [DAY, 'd', 25],
  [MONTH, 'm', 10],
] as const;

function distanceText(distance: number): string {
  if (Math.round(distance / SECOND) <= 44) return 'now';
  for (const [unit, letter, most] of steps) {
    const count = Math.round(distance / unit);
    if (count <= most) return `${Math.max(1, count)} ${letter}`;
  }
  return `${Math.max(1, Math.round(distance / YEAR))} y`;
}

/** How long ago something was, short enough to stand beside a title. Empty when the text is no date. */
export function relativeTime(createdDttm: string, now = Date.now()): string {
  const distance = now - Date.parse(createdDttm);
  if (Number.isNaN(distance)) return '';
  return distance < 0 ? `in ${distanceText(-distance)}` : distanceText(distance);
}
