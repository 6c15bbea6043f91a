import type { PayloadAction } from '@reduxjs/toolkit';
import type { NffChartData } from './chart';
import type { MapItem } from './map';

/** The area of the chart or the place on the map that the table is about. */
export interface SelectedItem {
  readonly area: string;
  readonly lat: number | null;
  readonly long: number | null;
  readonly series: readonly { readonly name: string; readonly value: number }[];
}

export interface NffMap {
  readonly area: string;
  readonly items: readonly MapItem[];
  readonly totalReturnCountsSum: number;
  /** The map as a drawing. */
  readonly svg: string | null;
}

/** How many returned units of each area had no fault, and what became of the others. */
export interface NffFigures {
  readonly chart: NffChartData;
  readonly selectedItem: SelectedItem;
  readonly nffMap: NffMap & { readonly loading: boolean; readonly errors: readonly string[] };
}

export const NOTHING_SELECTED: SelectedItem = { area: '', lat: null, long: null, series: [] };
export const NO_MAP: NffMap = { area: '', items: [], totalReturnCountsSum: 0, svg: null };

export const NO_CHART: Omit<NffFigures, 'nffMap'> = {
  chart: {
    xAxis: { name: '', items: [] },
    yAxis: { name: '', scaleAreaCount: 0, items: [] },
    series: { name: '', items: [] },
    maxTotalValue: 0,
  },
  selectedItem: NOTHING_SELECTED,
};
export const NO_FIGURES: NffFigures = { ...NO_CHART, nffMap: { ...NO_MAP, loading: false, errors: [] } };

/** The reducers that every slice with such figures has. */
export function nffCases<State extends NffFigures>() {
  const withMap = (state: State, map: Partial<NffFigures['nffMap']>): State => ({
    ...state,
    nffMap: { ...state.nffMap, ...map },
  });
  return {
    nffFetch: (state: State, { payload }: PayloadAction<NffChartData>): State => ({
      ...state,
      chart: payload,
      selectedItem: NOTHING_SELECTED,
    }),
    setSelectedItem: (state: State, { payload }: PayloadAction<SelectedItem>): State => ({
      ...state,
      selectedItem: payload,
    }),
    nffMapFetch: (state: State, { payload }: PayloadAction<NffMap>) => withMap(state, { ...payload, errors: [] }),
    nffMapLoading: (state: State, { payload }: PayloadAction<boolean>) => withMap(state, { loading: payload }),
    nffMapError: (state: State, { payload }: PayloadAction<readonly string[]>) => withMap(state, { errors: payload }),
  };
}
