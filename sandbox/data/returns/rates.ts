import { Chance } from '../chance';
import type { ReportedCustomer } from './customers';
import { PRODUCTS } from './products';
import { lastMonths, monthOf, type ReturnedUnit } from './units';
import { count, groupBy } from './volume';

/** For each product and month: how many units were at the customer's sites, and how many came back. */
export function ratesOf(customer: ReportedCustomer, units: readonly ReturnedUnit[], since: string) {
  const months = lastMonths(new Date()).map(monthOf);
  const returned = new Map(
    groupBy(units, ({ product }) => product.productNo).map((own) => [
      own[0]?.product.productNo,
      new Map(
        groupBy(own, ({ date }) => monthOf(date)).map((month) => [monthOf((month[0] as ReturnedUnit).date), month]),
      ),
    ]),
  );
  return PRODUCTS.filter(({ productNo }) => returned.has(productNo)).flatMap(({ productNo, name, group }) => {
    const chance = new Chance(`installed ${customer.name} ${productNo}`);
    const atFirst = chance.below(3000) + 40;
    const added = chance.below(60);
    // Some products were first delivered later than the first month.
    const isNew = chance.below(4) === 0;
    const rows = months.map((key, index) => {
      const month = returned.get(productNo)?.get(key) ?? [];
      const noInfoCount = count(month, 'No Info');
      return {
        productNo,
        productName: name,
        level2Type: group,
        yearAndMonth: Number(key),
        installedBase: isNew && index === 0 ? 0 : atFirst + added * index,
        totalReturn: month.length,
        noInfoCount,
        nffCount: count(month, 'No Fault Found'),
        scrapCount: count(month, 'Scrap'),
        filter: noInfoCount > month.length * 0.6,
      };
    });
    return rows.filter(({ yearAndMonth }) => yearAndMonth >= Number(since)).reverse();
  });
}
