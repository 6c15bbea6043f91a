import { t } from '../../../../../base/texts';

/** How far back a report can look, in months. */
const MONTHS: Readonly<Record<string, number>> = {
  Last2Years: 24,
  LastYear: 12,
  Last6Months: 6,
  Last3Months: 3,
  LastMonth: 1,
};

export const TIME_FRAMES: readonly string[] = Object.keys(MONTHS);
export const timeFrameLabel = (option: string) => t(`ManagementCockpit.Commons.TimeFrameValues.${option}`);

/** The first day of a time frame that ends now, as "YYYY-MM-DD". */
export function calculateTimeFrame(option: string): string {
  const day = new Date();
  day.setMonth(day.getMonth() - (MONTHS[option] ?? 0));
  return day.toISOString().slice(0, 10);
}
