import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { OnDemandJobStatus, type Told } from '../records';

interface NodeJobsState {
  /** The last known state of each node's newest job. The next test has to wait until that job has ended. */
  readonly statuses: Readonly<Record<string, Told>>;
  /** How many orders were accepted since the app started. */
  readonly orders: number;
}

const initialState: NodeJobsState = { statuses: {}, orders: 0 };

interface Nodes {
  readonly customerId: string;
  readonly nodes: readonly string[];
}

export const keyOf = (customerId: string, node: string) => `${customerId} ${node}`;

const withStatus = (state: NodeJobsState, { customerId, nodes }: Nodes, status: Told) => ({
  ...state.statuses,
  ...Object.fromEntries(nodes.map((node) => [keyOf(customerId, node), status])),
});

/** What several screens know of the same nodes. When a test is ordered on one screen, none of them offers another. */
export const nodeJobsSlice = createSlice({
  name: 'siteAnalyticsNodeJobs',
  initialState,
  reducers: {
    told: (state, { payload }: PayloadAction<Nodes & { readonly status: Told }>) => ({
      ...state,
      statuses: withStatus(state, payload, payload.status),
    }),
    ordered: (state, { payload }: PayloadAction<Nodes>) => ({
      statuses: withStatus(state, payload, OnDemandJobStatus.SUBMITTED),
      orders: state.orders + 1,
    }),
  },
});
