import type { ReturnedUnit } from './units';
import { groupBy } from './volume';

const usDate = (date: Date) => date.toISOString().replace(/^(\d+)-(\d+)-(\d+).*/, '$2/$3/$1');

/** The app filters sites by their number of returns. It writes this condition as an expression. */
export function returnsCondition(expression: string): ((count: number) => boolean) | undefined {
  if (expression === 'x => true') return () => true;
  const [, sign, number] = /^x => x\.TotalReturn (>=|<=) (\d+(?:\.\d+)?)$/.exec(expression) ?? [];
  if (!sign) return undefined;
  return (count) => (sign === '>=' ? count >= Number(number) : count <= Number(number));
}

/** The returns of each site, the newest first. */
export const historyOf = (units: readonly ReturnedUnit[], isWanted: (count: number) => boolean) =>
  groupBy(units, ({ site }) => site.siteId)
    .filter(({ length }) => isWanted(length))
    .map((returned) => ({
      siteId: returned[0]?.site.siteId,
      productEvents: returned
        .toSorted((one, other) => other.date.getTime() - one.date.getTime())
        .map(({ product, serialNumber, date, repairAction, hasPictures, complaintId }, index) => ({
          productName: product.name,
          serialNumber,
          eventDate: usDate(date),
          nff: repairAction,
          scrapPicturesFlag: hasPictures ? 1 : 0,
          complaintId,
          alarmName: null,
          rruSlot: null,
          enodeb: null,
          index,
        })),
    }))
    .sort((one, other) => (String(one.siteId) < String(other.siteId) ? -1 : 1));

/** Whether a unit came back on this day ("YYYY-MM-DD") or later. */
export const isSince = (day: string) => (unit: ReturnedUnit) => !day || unit.date.toISOString().slice(0, 10) >= day;
