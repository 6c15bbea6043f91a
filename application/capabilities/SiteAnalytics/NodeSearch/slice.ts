import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';
import type { OfferedCustomers } from '../core/customers/offered';

interface NodeSearchState extends WithLoading, Partial<OfferedCustomers> {
  readonly selectedCustomerId?: string;
  /** The names of the chosen customer's nodes. */
  readonly nodes: readonly string[];
  readonly hasFailed: boolean;
}

const initialState: NodeSearchState = { nodes: [], hasFailed: false, loading: 0 };

/** Two screens search for a node: one to read its reports, the other to compare them. */
const nodeSearchSlice = (name: string) =>
  createSlice({
    name,
    initialState,
    reducers: {
      fetchCustomers: (state, { payload }: PayloadAction<OfferedCustomers>) => ({
        ...state,
        ...payload,
        hasFailed: false,
      }),
      selectCustomer: (state, { payload: selectedCustomerId }: PayloadAction<string>) => ({
        ...state,
        selectedCustomerId,
        nodes: [],
        hasFailed: false,
      }),
      fetchCustomerEnodes: (state, { payload: nodes }: PayloadAction<readonly string[]>) => ({ ...state, nodes }),
      error: (state) => ({ ...state, hasFailed: true }),
      loading: (state, { payload: loading }: PayloadAction<number>) => ({ ...state, loading }),
      clearAllJobsComparationData: () => initialState,
    },
  });

export type NodeSearchSlice = ReturnType<typeof nodeSearchSlice>;

export const findNodeSlice = nodeSearchSlice('findENodeB');
export const compareNodeSlice = nodeSearchSlice('jobsComparation');
