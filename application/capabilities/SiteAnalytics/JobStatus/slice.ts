import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';
import type { OnDemandJob, Told } from '../core/records';

/** A job as the list shows it. */
export interface ListedJob {
  readonly itemUniqueKey: string;
  readonly jobId: string;
  readonly customerName?: Told;
  readonly enodeB: string;
  readonly jobStatus?: Told;
  readonly typeOfCollection?: Told;
  readonly job: OnDemandJob;
}

interface JobStatusState extends WithLoading {
  readonly items: readonly ListedJob[];
  readonly searchText: string;
  readonly noCustomersAssigned: boolean;
  /** The jobs of some customers may not be shown, and the user is to know. */
  readonly areSomeBlocked: boolean;
  /** The last load failed. */
  readonly hasFailed: boolean;
}

const initialState: JobStatusState = {
  items: [],
  searchText: '',
  noCustomersAssigned: false,
  areSomeBlocked: false,
  hasFailed: false,
  loading: 0,
};

export const jobStatusSlice = createSlice({
  name: 'jobStatus',
  initialState,
  reducers: {
    changeSearchText: (state, { payload: searchText }: PayloadAction<string>) => ({ ...state, searchText }),
    fetchJobs: (state, { payload }: PayloadAction<Pick<JobStatusState, 'items' | 'noCustomersAssigned'>>) => ({
      ...state,
      ...payload,
      hasFailed: false,
    }),
    sayCustomersAreBlocked: (state) => ({ ...state, areSomeBlocked: true }),
    error: (state) => ({ ...state, hasFailed: true, items: [] }),
    loading: (state, { payload: loading }: PayloadAction<number>) => ({ ...state, loading }),
    CLEAR_DATA: () => initialState,
  },
});
