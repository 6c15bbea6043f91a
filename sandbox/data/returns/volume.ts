import { monthOf, type RepairAction, type ReturnedUnit } from './units';

/** Groups in the order of their first member. */
export function groupBy<Item>(items: readonly Item[], keyOf: (item: Item) => string): readonly (readonly Item[])[] {
  const groups = new Map<string, Item[]>();
  for (const item of items) {
    const key = keyOf(item);
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return [...groups.values()];
}

export const count = (units: readonly ReturnedUnit[], action: RepairAction) =>
  units.filter(({ repairAction }) => repairAction === action).length;

/** How many units came back, by product and month. */
export const volumeOf = (units: readonly ReturnedUnit[]) =>
  groupBy(units, ({ product }) => product.productNo).map((returned) => {
    const { product } = returned[0] as ReturnedUnit;
    return {
      pqatLevel2Type: product.group,
      pqatProductName: product.name,
      productNo: product.productNo,
      scrapPicturesFlag: returned.some(({ hasPictures }) => hasPictures) ? 1 : 0,
      events: groupBy(returned, ({ date }) => monthOf(date)).map((month) => ({
        eventDate: monthOf((month[0] as ReturnedUnit).date),
        totalReturn: month.length,
        noInfo: count(month, 'No Info'),
        nff: count(month, 'No Fault Found'),
        scrap: count(month, 'Scrap'),
        repaired: count(month, 'Repaired'),
      })),
    };
  });
