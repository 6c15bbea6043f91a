import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';
import { type NodeAuditDetails, OnDemandJobStatus } from '../core/records';

interface AuditResultsState extends WithLoading {
  readonly details?: readonly NodeAuditDetails[];
  /** The state of the node's newest job, on which the next test waits. */
  readonly nodeStatus: string;
  readonly hasFailed: boolean;
}

const initialState: AuditResultsState = { nodeStatus: OnDemandJobStatus.SUBMITTED, hasFailed: false, loading: 0 };

export const auditResultsSlice = createSlice({
  name: 'jobsComparationStatuses',
  initialState,
  reducers: {
    fetchJobsDetails: (state, { payload: details }: PayloadAction<readonly NodeAuditDetails[]>) => ({
      ...state,
      details,
      hasFailed: false,
    }),
    GET_NODE_STATUS: (state, { payload: nodeStatus }: PayloadAction<string>) => ({ ...state, nodeStatus }),
    error: (state) => ({ ...state, hasFailed: true }),
    loading: (state, { payload: loading }: PayloadAction<number>) => ({ ...state, loading }),
    clear: () => initialState,
  },
});
