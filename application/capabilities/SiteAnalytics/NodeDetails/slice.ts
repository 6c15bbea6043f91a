import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { VswrOrReturnLossSelection } from '../../../data/userProfile';
import type { WithLoading } from '../../../frame/slices/loading';
import { type NodeAudit, type NodeAuditDetails, type NodeReportDetails, OnDemandJobStatus } from '../core/records';

export interface LoadedNode {
  /** The node's newest results; null when it has none yet. */
  readonly latest: NodeReportDetails | null;
  /** The audit whose reports the rows open: the chosen one, or the newest. */
  readonly audit?: NodeAudit;
  /** The results of the audit that the user chose. */
  readonly chosen?: NodeAuditDetails;
}

interface NodeDetailsState extends WithLoading {
  readonly node?: LoadedNode;
  /** The state of the node's newest job, on which the next test waits. */
  readonly jobStatus: string;
  readonly vswrOrReturnLoss: VswrOrReturnLossSelection;
  /** The last load failed. */
  readonly hasFailed: boolean;
}

const initialState: NodeDetailsState = {
  jobStatus: OnDemandJobStatus.SUBMITTED,
  vswrOrReturnLoss: 'ReturnLoss',
  hasFailed: false,
  loading: 0,
};

export const nodeDetailsSlice = createSlice({
  name: 'eNodeBDetails',
  initialState,
  reducers: {
    GET_ENODEB_DETAILS: (state, { payload: node }: PayloadAction<LoadedNode>) => ({
      ...state,
      node,
      jobStatus: node.latest?.jobStatus ?? OnDemandJobStatus.SUBMITTED,
      hasFailed: false,
    }),
    UPDATE_VSWR_RL: (state, { payload: vswrOrReturnLoss }: PayloadAction<VswrOrReturnLossSelection>) => ({
      ...state,
      vswrOrReturnLoss,
    }),
    /** A test was ordered: the next one waits until this one has ended. */
    DISABLE_RETEST: (state) => ({ ...state, jobStatus: OnDemandJobStatus.SUBMITTED }),
    ERROR: (state) => ({ ...state, hasFailed: true }),
    LOADING: (state, { payload: loading }: PayloadAction<number>) => ({ ...state, loading }),
    CLEAR_DATA: () => initialState,
  },
});
