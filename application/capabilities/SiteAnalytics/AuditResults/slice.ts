import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';
import type { NodeAuditDetails } from '../core/records';

interface AuditResultsState extends WithLoading {
  readonly details?: readonly NodeAuditDetails[];
  readonly hasFailed: boolean;
}

const initialState: AuditResultsState = { hasFailed: false, loading: 0 };

export const auditResultsSlice = createSlice({
  name: 'jobsComparationStatuses',
  initialState,
  reducers: {
    fetchJobsDetails: (state, { payload: details }: PayloadAction<readonly NodeAuditDetails[]>) => ({
      ...state,
      details,
      hasFailed: false,
    }),
    error: (state) => ({ ...state, hasFailed: true }),
    loading: (state, { payload: loading }: PayloadAction<number>) => ({ ...state, loading }),
    clear: () => initialState,
  },
});
