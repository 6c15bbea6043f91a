import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';
import { type OnDemandJob, OnDemandJobStatus } from '../core/records';

interface JobDetailsState extends WithLoading {
  readonly job?: OnDemandJob;
  /** The state of the newest job of the same node, on which the next test waits. */
  readonly nodeStatus: string;
  /** The last refresh failed. */
  readonly hasFailed: boolean;
}

const initialState: JobDetailsState = { nodeStatus: OnDemandJobStatus.SUBMITTED, hasFailed: false, loading: 0 };

export const jobDetailsSlice = createSlice({
  name: 'jobDetails',
  initialState,
  reducers: {
    GET_JOB_DETAILS: (state, { payload: job }: PayloadAction<OnDemandJob>) => ({ ...state, job, hasFailed: false }),
    GET_NODE_STATUS: (state, { payload: nodeStatus }: PayloadAction<string>) => ({ ...state, nodeStatus }),
    ERROR: (state) => ({ ...state, hasFailed: true }),
    LOADING: (state, { payload: loading }: PayloadAction<number>) => ({ ...state, loading }),
    CLEAR_DATA: () => initialState,
  },
});
