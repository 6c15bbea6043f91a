import type { NffPlace } from '../reportRecords';
import type { NffChartData } from './chart';

/** What came back from one place, coloured as in the chart. */
export interface MapItem {
  readonly id: number;
  readonly geoCodeLatM: number;
  readonly geoCodeLongM: number;
  readonly totalReturnCounts: readonly (NffPlace['totalReturnCounts'][number] & { readonly color?: string })[];
  readonly totalReturnCountSum: number;
}

const sumOf = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0);

/** The places of which it is known where they are. */
export function placesOnMap(places: readonly NffPlace[], { series }: NffChartData) {
  const colorOf = (action: string) => series.items.find(({ name }) => name === action)?.color;
  const items = places.flatMap(({ geoCodeLatM, geoCodeLongM, totalReturnCounts }, id): readonly MapItem[] => {
    if (geoCodeLatM === null || geoCodeLongM === null) return [];
    return [
      {
        ...{ id, geoCodeLatM, geoCodeLongM },
        totalReturnCounts: totalReturnCounts.map((count) => ({ ...count, color: colorOf(count.nff) })),
        totalReturnCountSum: sumOf(totalReturnCounts.map(({ totalReturnCount }) => totalReturnCount)),
      },
    ];
  });
  return { items, totalReturnCountsSum: sumOf(items.map(({ totalReturnCountSum }) => totalReturnCountSum)) };
}
