import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { OnDemandJobStatus, type Told } from '../records';

interface NodeJobsState {
  /** How the newest job of each node stands, by the last word of the service. The next test waits for its end. */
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

/** What several screens know of the same nodes: a test that is ordered on one of them is barred on all. */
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
