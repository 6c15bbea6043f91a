import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NffFigures, NO_CHART, NO_FIGURES, nffCases } from '../core/nff/state';

/** The state of the oldest reports. The pictures of scrapped units still use it. */
interface ManagementState extends NffFigures {
  readonly customer: string;
  /** The country's code. */
  readonly country: string;
  readonly customers: readonly string[];
  /** The rows as the service sends them. */
  readonly table: readonly object[];
  /** The pictures of one returned unit, as base64. Those that are not loaded yet are empty. */
  readonly picturesPreviewUrls: readonly string[];
  readonly loading: boolean;
  readonly errors: readonly string[];
}

const initialState: ManagementState = {
  ...NO_FIGURES,
  customer: '',
  country: '',
  customers: [],
  table: [],
  picturesPreviewUrls: [],
  loading: false,
  errors: [],
};

export const managementSlice = createSlice({
  name: 'managementOpenOrder',
  initialState,
  reducers: {
    ...nffCases<ManagementState>(),
    nffCustomers: (state, { payload }: PayloadAction<readonly string[]>) => ({ ...state, customers: payload }),
    nffSetCustomer: (state, { payload }: PayloadAction<Pick<ManagementState, 'customer' | 'country'>>) => ({
      ...state,
      ...payload,
    }),
    nffFetchTable: (state, { payload }: PayloadAction<readonly object[]>) => ({ ...state, table: payload }),
    nffClear: (state) => ({ ...state, ...NO_CHART, table: [], errors: [] }),
    /** Pictures that are loaded stay: an answer only has the one that it was asked for. */
    picturesPreviewUrlsFetch: (state, { payload }: PayloadAction<readonly string[]>) => ({
      ...state,
      picturesPreviewUrls: payload.map((picture, index) => picture || (state.picturesPreviewUrls[index] ?? '')),
    }),
    picturesPreviewUrlsClear: (state) => ({ ...state, picturesPreviewUrls: [], errors: [] }),
    nffLoading: (state, { payload }: PayloadAction<boolean>) => ({ ...state, loading: payload }),
    nffError: (state, { payload }: PayloadAction<readonly string[]>) => ({ ...state, errors: payload }),
  },
});
