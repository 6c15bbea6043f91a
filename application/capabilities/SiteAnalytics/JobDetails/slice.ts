import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';
import type { OnDemandJob } from '../core/records';

interface JobDetailsState extends WithLoading {
  readonly job?: OnDemandJob;
  /** The last refresh failed. */
  readonly hasFailed: boolean;
}

const initialState: JobDetailsState = { hasFailed: false, loading: 0 };

export const jobDetailsSlice = createSlice({
  name: 'jobDetails',
  initialState,
  reducers: {
    GET_JOB_DETAILS: (state, { payload: job }: PayloadAction<OnDemandJob>) => ({ ...state, job, hasFailed: false }),
    ERROR: (state) => ({ ...state, hasFailed: true }),
    LOADING: (state, { payload: loading }: PayloadAction<number>) => ({ ...state, loading }),
    CLEAR_DATA: () => initialState,
  },
});
