import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithRowsShown } from '../../../data/rowsOfNow';
import type { WithLoading } from '../../../frame/slices/loading';
import { storeLoading } from '../core/lookup/lookupState';
import type { OpenLine } from './openLines';

interface OpenLinesState extends WithLoading, WithRowsShown {
  readonly lines: readonly OpenLine[];
  /** The lines that the search has found. */
  readonly filteredLines: readonly OpenLine[];
}

const initialState: OpenLinesState = { lines: [], filteredLines: [], loading: 0 };

const sliceNamed = <Name extends string>(name: Name) =>
  createSlice({
    name,
    initialState,
    reducers: {
      FETCH_LINES: (state, { payload }: PayloadAction<Pick<OpenLinesState, 'lines' | 'shown'>>) => ({
        ...state,
        ...payload,
      }),
      FILTER_LINES: (state, { payload }: PayloadAction<Pick<OpenLinesState, 'filteredLines'>>) => ({
        ...state,
        ...payload,
      }),
      LOADING: storeLoading<OpenLinesState>,
      RESET_STATE: () => initialState,
    },
  });

export const myOutstandingReturnsSlice = sliceNamed('myOutRet');
export const myDeliverySlice = sliceNamed('myDelivery');
