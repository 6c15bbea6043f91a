import { Chance } from '../chance';
import { REPAIR_ACTIONS, type ReturnedUnit } from './units';
import { count, groupBy } from './volume';

/** How many units had each repair action. Leaves out those that no unit had. */
const counted = (units: readonly ReturnedUnit[]) =>
  REPAIR_ACTIONS.map((name) => ({ name, value: count(units, name) })).filter(({ value }) => value > 0);

/** How many units came back from each country, and how they were repaired. */
export const areasOf = (units: readonly ReturnedUnit[]) =>
  groupBy(units, ({ site }) => site.city.country).map((returned) => ({
    name: returned[0]?.site.city.country,
    items: counted(returned),
  }));

/** A made-up position for each city, except for one in seven, whose position is unknown. */
function positionOf(city: string) {
  const chance = new Chance(city);
  const isKnown = chance.below(7) > 0;
  return {
    geoCodeLatM: isKnown ? (chance.below(120_000) - 60_000) / 1000 : null,
    geoCodeLongM: isKnown ? (chance.below(360_000) - 180_000) / 1000 : null,
  };
}

/** The cities of a country. */
export const placesOf = (units: readonly ReturnedUnit[], area: string) =>
  groupBy(
    units.filter(({ site }) => site.city.country === area),
    ({ site }) => site.city.name,
  ).map((returned) => ({
    ...positionOf(returned[0]?.site.city.name ?? ''),
    totalReturnCounts: counted(returned).map(({ name, value }) => ({ nff: name, totalReturnCount: value })),
  }));

/** The units from one area, or from one place in it. Without either, all units. */
export const detailsOf = (units: readonly ReturnedUnit[], area: string, latitude: string, longitude: string) =>
  units
    .filter(({ site }) => {
      const { geoCodeLatM, geoCodeLongM } = positionOf(site.city.name);
      const isThere = latitude === 'null' || (`${geoCodeLatM}` === latitude && `${geoCodeLongM}` === longitude);
      return (!area || site.city.country === area) && isThere;
    })
    .map(({ product, serialNumber, repairAction, site }) => ({
      productNo: product.productNo,
      productName: product.name,
      serialNumber,
      nff: repairAction,
      city: site.city.name,
    }));

/** A rectangular map of the earth, with a dot for each place. */
export function mapWith(width: number, height: number, places: readonly string[]): string {
  const dots = places.map((place) => {
    const [latitude = 0, longitude = 0, id = 0] = place.split(':').map(Number);
    const x = ((longitude + 180) / 360) * width;
    const y = ((90 - latitude) / 180) * height;
    return `<circle id="p${id}" cx="${x}" cy="${y}" r="4"/>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="#cde"/>${dots.join('')}</svg>`;
}
