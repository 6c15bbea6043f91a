import { isSince } from './sites';
import { lastMonths, monthOf, type ReturnedUnit } from './units';
import { groupBy } from './volume';

/** Only for these products is it known at which site they were. */
const WITH_SITES = ['Sorvik Radio System', 'Pellard6000'];

interface Filter {
  readonly siteIds: readonly string[];
  /** The product group, as the app writes it. */
  readonly level2Type: string;
  readonly productName: string;
  /** A day, "YYYY-MM-DD". */
  readonly since: string;
  readonly isWanted: (count: number) => boolean;
}

/** The service has two ways to write a month: "Jan" above its column, and "2025-1" for its counts. */
const titleOf = (month: Date) => month.toLocaleDateString('en', { month: 'short', timeZone: 'UTC' });
const keyOf = ({ date }: ReturnedUnit) => `${date.getUTCFullYear()}-${date.getUTCMonth() + 1}`;

/**
 * The returns of a whole network. Each site and product has a row, with a line for each repair action and a count for
 * each month.
 */
export function networkHistoryOf(all: readonly ReturnedUnit[], filter: Filter) {
  const { siteIds, level2Type, productName, since, isWanted } = filter;
  const units = all.filter(
    (unit) =>
      isSince(since)(unit) &&
      WITH_SITES.includes(unit.product.group) &&
      (siteIds.length === 0 || siteIds.includes(unit.site.siteId)) &&
      (!level2Type ||
        unit.product.group === WITH_SITES.find((group) => group.startsWith(level2Type.split(' ')[0] ?? ''))) &&
      unit.product.name.toLowerCase().includes(productName.toLowerCase()),
  );
  const months = lastMonths(new Date()).filter((month) => monthOf(month) >= since.slice(0, 7).replace('-', ''));
  return {
    years: groupBy(months, (month) => `${month.getUTCFullYear()}`).map((own) => ({
      year: own[0]?.getUTCFullYear(),
      months: own.map((month) => ({ name: titleOf(month) })),
    })),
    data: groupBy(units, ({ site }) => site.siteId)
      .filter(({ length }) => isWanted(length))
      .flatMap((ofSite) => groupBy(ofSite, ({ product }) => product.productNo))
      .map((own) => ({
        siteId: own[0]?.site.siteId,
        productName: own[0]?.product.name,
        repairs: groupBy(own, ({ repairAction }) => repairAction).map((found) => ({
          repairAction: found[0]?.repairAction,
          eventDates: Object.fromEntries(
            groupBy(found, keyOf).map((month) => [keyOf(month[0] as ReturnedUnit), { count: month.length }]),
          ),
        })),
      }))
      .sort((one, other) => (String(one.siteId) < String(other.siteId) ? -1 : 1)),
  };
}
