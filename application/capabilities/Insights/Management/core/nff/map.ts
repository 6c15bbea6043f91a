import type { NffPlace } from '../reportRecords';
import type { NffChartData } from './chart';

/** The returns from one place, in the colours of the chart. */
export interface MapItem {
  readonly id: number;
  readonly geoCodeLatM: number;
  readonly geoCodeLongM: number;
  readonly totalReturnCounts: readonly (NffPlace['totalReturnCounts'][number] & { readonly color?: string })[];
  readonly totalReturnCountSum: number;
}

const sumOf = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0);

/** The places whose position is known. */
export function placesOnMap(places: readonly NffPlace[], { series }: NffChartData) {
  const colorOf = (action: string) => series.items.find(({ name }) => name === action)?.color;
  const items = places.flatMap(({ geoCodeLatM, geoCodeLongM, totalReturnCounts }, id): readonly MapItem[] => {
    if (geoCodeLatM === null || geoCodeLongM === null) return [];
    return [
      {
        id,
        geoCodeLatM,
        geoCodeLongM,
        totalReturnCounts: totalReturnCounts.map((count) => ({ ...count, color: colorOf(count.nff) })),
        totalReturnCountSum: sumOf(totalReturnCounts.map(({ totalReturnCount }) => totalReturnCount)),
      },
    ];
  });
  return { items, totalReturnCountsSum: sumOf(items.map(({ totalReturnCountSum }) => totalReturnCountSum)) };
}
