import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NffFigures, NO_CHART, NO_FIGURES, nffCases } from '../core/nff/state';

/** What the first reports were made of, and what the pictures of scrapped units still use. */
interface ManagementState extends NffFigures {
  readonly customer: string;
  /** Its code. */
  readonly country: string;
  readonly customers: readonly string[];
  /** As the service tells them. */
  readonly table: readonly object[];
  /** The pictures of one returned unit, each as its content in base64 once it was loaded. */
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
    /** What is loaded already stays; an answer shows only the picture that it was asked for. */
    picturesPreviewUrlsFetch: (state, { payload }: PayloadAction<readonly string[]>) => ({
      ...state,
      picturesPreviewUrls: payload.map((picture, index) => picture || (state.picturesPreviewUrls[index] ?? '')),
    }),
    picturesPreviewUrlsClear: (state) => ({ ...state, picturesPreviewUrls: [], errors: [] }),
    nffLoading: (state, { payload }: PayloadAction<boolean>) => ({ ...state, loading: payload }),
    nffError: (state, { payload }: PayloadAction<readonly string[]>) => ({ ...state, errors: payload }),
  },
});
