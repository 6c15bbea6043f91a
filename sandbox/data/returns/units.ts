import { Chance } from '../chance';
import type { ReportedCustomer, Site } from './customers';
import { PRODUCTS, type Product } from './products';

export const REPAIR_ACTIONS = ['No Info', 'No Fault Found', 'Scrap', 'Repaired'] as const;
export type RepairAction = (typeof REPAIR_ACTIONS)[number];

export interface ReturnedUnit {
  readonly complaintId: string;
  readonly product: Product;
  readonly serialNumber: string;
  readonly site: Site;
  /** Noon in UTC on the day of the return. */
  readonly date: Date;
  readonly repairAction: RepairAction;
  readonly hasPictures: boolean;
}

/** "YYYYMM" */
export const monthOf = (date: Date): string => date.toISOString().slice(0, 7).replace('-', '');

/** The first day of each month in the last two years, the oldest first. */
export function lastMonths(today: Date): readonly Date[] {
  return Array.from(
    { length: 24 },
    (_, index) => new Date(Date.UTC(today.getUTCFullYear(), today.getUTCMonth() - 23 + index, 1, 12)),
  );
}

const lengthOf = (month: Date) => new Date(Date.UTC(month.getUTCFullYear(), month.getUTCMonth() + 1, 0)).getUTCDate();

/** How a unit was repaired. For the latest ones that is not known yet. */
function repairOf(chance: Chance, monthsAgo: number): RepairAction {
  if (chance.below(10) < 9 - monthsAgo * 3) return 'No Info';
  return chance.oneOf(['No Fault Found', 'No Fault Found', 'Repaired', 'Repaired', 'Repaired', 'Scrap', 'No Info']);
}

function returnsOf(customer: ReportedCustomer, product: Product, months: readonly Date[]): ReturnedUnit[] {
  const { productNo } = product;
  const habit = new Chance(`${customer.name} ${productNo}`);
  const usual = habit.below(7);
  const trend = habit.below(5) - 2;
  return months.flatMap((month, index) => {
    const chance = new Chance(`${customer.name} ${productNo} ${monthOf(month)}`);
    const most = Math.max(0, usual + Math.round((trend * index) / 8));
    return Array.from({ length: chance.below(most * 2 + 1) }, () => {
      const repairAction = repairOf(chance, months.length - 1 - index);
      const day = 1 + chance.below(lengthOf(month));
      return {
        complaintId: `C${chance.digits(9)}`,
        product,
        serialNumber: `${chance.oneOf(['CB', 'D1', 'TU'])}${chance.digits(8)}`,
        site: chance.oneOf(customer.sites),
        date: new Date(Date.UTC(month.getUTCFullYear(), month.getUTCMonth(), day, 12)),
        repairAction,
        hasPictures: repairAction === 'Scrap' && chance.below(5) > 0,
      };
    });
  });
}

const known = new Map<string, readonly ReturnedUnit[]>();

/** Everything that a customer has returned in the last two years, product by product, the oldest first. */
export function unitsOf(customer: ReportedCustomer): readonly ReturnedUnit[] {
  const today = new Date();
  const months = lastMonths(today);
  const key = `${customer.name} ${monthOf(today)}`;
  const units = known.get(key) ?? PRODUCTS.flatMap((product) => returnsOf(customer, product, months));
  known.set(key, units);
  const now = today.getTime();
  return units.filter(({ date }) => date.getTime() <= now);
}
