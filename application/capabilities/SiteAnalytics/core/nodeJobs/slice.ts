import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { OnDemandJobStatus, type Told } from '../records';

interface NodeJobsState {
  /** The last known state of each node's newest job. The next test has to wait until that job has ended. */
  readonly statuses: Readonly<Record<string, Told>>;
  /** How many orders were accepted since the app started. */
  readonly orders: number;
  /** The number of each node's last order. */
  readonly lastOrders: Readonly<Record<string, number>>;
  /** How many orders for each node the server has not answered yet. */
  readonly unanswered: Readonly<Record<string, number>>;
}

const initialState: NodeJobsState = { statuses: {}, orders: 0, lastOrders: {}, unanswered: {} };

interface Status {
  readonly customerId: string;
  readonly node: string;
  readonly status: Told;
  /** The number of orders when somebody asked for the status. */
  readonly orders: number;
}

interface Order {
  readonly customerId: string;
  readonly nodes: readonly string[];
}

interface Step {
  /** An order goes out, or its answer has come. */
  readonly step: 1 | -1;
}

export const keyOf = (customerId: string, node: string) => `${customerId} ${node}`;

/** What several screens know of the same nodes. When a test is ordered on one screen, none of them offers another. */
export const nodeJobsSlice = createSlice({
  name: 'siteAnalyticsNodeJobs',
  initialState,
  reducers: {
    told: (state, { payload: { customerId, node, status, orders } }: PayloadAction<Status>) => {
      const key = keyOf(customerId, node);
      // An answer that is older than the node's last order knows nothing of its job.
      if ((state.lastOrders[key] ?? 0) > orders) return state;
      return { ...state, statuses: { ...state.statuses, [key]: status } };
    },
    countUnanswered: (state, { payload: { customerId, nodes, step } }: PayloadAction<Order & Step>) => {
      const keys = nodes.map((node) => keyOf(customerId, node));
      // A sign-out empties the slice, also while an order is on its way.
      const counts = keys.map((key) => [key, Math.max(0, (state.unanswered[key] ?? 0) + step)]);
      return { ...state, unanswered: { ...state.unanswered, ...Object.fromEntries(counts) } };
    },
    ordered: (state, { payload: { customerId, nodes } }: PayloadAction<Order>) => {
      const orders = state.orders + 1;
      const ofEach = <Value>(value: Value) => Object.fromEntries(nodes.map((node) => [keyOf(customerId, node), value]));
      return {
        ...state,
        orders,
        statuses: { ...state.statuses, ...ofEach(OnDemandJobStatus.SUBMITTED) },
        lastOrders: { ...state.lastOrders, ...ofEach(orders) },
      };
    },
  },
});
