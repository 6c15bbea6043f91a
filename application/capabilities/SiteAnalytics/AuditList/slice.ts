import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';
import type { NodeAudit } from '../core/records';

interface AuditListState extends WithLoading {
  /** Newest first. */
  readonly audits: readonly NodeAudit[];
  /** The dates of the chosen audits, in the order in which they were chosen. */
  readonly chosen: readonly string[];
  readonly hasFailed: boolean;
}

const initialState: AuditListState = { audits: [], chosen: [], hasFailed: false, loading: 0 };

/** Two lists show a node's audits: one to compare two of them, the other to go back to one. */
const auditListSlice = (name: string) =>
  createSlice({
    name,
    initialState,
    reducers: {
      fetchJobsStatuses: (state, { payload: audits }: PayloadAction<readonly NodeAudit[]>) => ({
        ...state,
        audits,
        hasFailed: false,
      }),
      error: (state) => ({ ...state, hasFailed: true }),
      loading: (state, { payload: loading }: PayloadAction<number>) => ({ ...state, loading }),
      selectJobs: (state, { payload: date }: PayloadAction<string>) => {
        const others = state.chosen.filter((one) => one !== date);
        return { ...state, chosen: others.length === state.chosen.length ? [...others, date] : others };
      },
      clearJobsStatuses: () => initialState,
    },
  });

export type AuditListSlice = ReturnType<typeof auditListSlice>;

export const comparedAuditsSlice = auditListSlice('jobsComparationList');
export const jobsListSlice = auditListSlice('jobsList');
