import type { CaseReducerActions } from '@reduxjs/toolkit';
import type { Logger } from '../../../../../../base/log/Logger';
import { type AppThunk, type SliceHandle, sliceOf } from '../../../../../../base/store';
import { ServiceResponse } from '../../../../../frame/requests/ServiceResponse';
import { reportQuestions } from '../questions';
import { ReportsService } from '../ReportsService';
import type { NffArea, NffPlace } from '../reportRecords';
import { buildNffChart, runAnimation } from './chart';
import { placesOnMap } from './map';
import { type NffFigures, type NffMap, NO_MAP, NOTHING_SELECTED, type nffCases, type SelectedItem } from './state';

interface NffReport<State extends NffFigures> {
  readonly slice: SliceHandle<State> & { readonly actions: CaseReducerActions<ReturnType<typeof nffCases>, string> };
  readonly logger: Logger;
  readonly ask: ReturnType<typeof reportQuestions>['ask'];
  readonly customerOf: (state: State) => { readonly name: string; readonly country?: string };
  readonly fetchAreas: (customer: string) => Promise<ServiceResponse<readonly NffArea[]>>;
  readonly fetchPlaces: (customer: string, area: string) => Promise<ServiceResponse<readonly NffPlace[]>>;
  /** Loads the rows about the selection. */
  readonly fillTable: (selected: SelectedItem) => AppThunk<Promise<void>>;
}

/** The actions that fill a slice's chart, selection and map. Each report has addresses of its own. */
export function nffActions<State extends NffFigures>(report: NffReport<State>) {
  const { slice, logger, ask, customerOf, fetchAreas, fetchPlaces, fillTable } = report;
  const types = slice.actions;
  const map = reportQuestions({ logger, setLoading: types.nffMapLoading, setErrors: types.nffMapError });

  const RunAnimation = (): AppThunk => (_dispatch, getState) => runAnimation(sliceOf(getState(), slice).chart);

  return {
    RunAnimation,

    PopulateNff: (): AppThunk<Promise<void>> => async (dispatch, getState) => {
      const { name } = customerOf(sliceOf(getState(), slice));
      const answer = await dispatch(ask(() => fetchAreas(name)));
      if (!answer) return;
      dispatch(types.nffFetch(buildNffChart(answer.payload ?? [])));
      dispatch(RunAnimation());
      await dispatch(fillTable(NOTHING_SELECTED));
    },

    SetSelectedItem:
      (item: SelectedItem): AppThunk<Promise<void>> =>
      async (dispatch, getState) => {
        const { area, lat, long } = sliceOf(getState(), slice).selectedItem;
        if (area === item.area && lat === item.lat && long === item.long) return;
        dispatch(types.setSelectedItem(item));
        await dispatch(fillTable(item));
      },

    /** Loads the places of an area, and a map of this size that shows them. */
    PopulateNffMap:
      (area: string, width: number, height: number): AppThunk<Promise<void>> =>
      async (dispatch, getState) => {
        const state = sliceOf(getState(), slice);
        const { name, country = '' } = customerOf(state);
        const question = async (): Promise<ServiceResponse<NffMap>> => {
          const found = await fetchPlaces(name, area);
          if (!found.ok) return new ServiceResponse<NffMap>(false, undefined, found.error);
          const places = placesOnMap(found.payload ?? [], state.chart);
          const drawn = await ReportsService.fetchMapAsync(width, height, country, places.items);
          return new ServiceResponse(drawn.ok, { ...places, area, svg: drawn.payload ?? null }, drawn.error);
        };
        const answer = await dispatch(map.ask(question));
        if (answer?.payload) dispatch(types.nffMapFetch(answer.payload));
      },

    ClearNffMapData: (): AppThunk => (dispatch) => {
      dispatch(map.drop());
      dispatch(types.nffMapFetch(NO_MAP));
    },
  };
}
