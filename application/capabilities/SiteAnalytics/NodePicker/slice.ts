import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../frame/slices/loading';

/** How many nodes one order may hold if the server sets no limit. */
export const MAX_NO_SELECTED_NODES = 35;

interface NodePickerState extends WithLoading {
  /** The names of the nodes that can be ordered, as the user reads them. */
  readonly items: readonly string[];
  /** In the order in which they were chosen. */
  readonly selectedItems: readonly string[];
  readonly maxSelectedNodes: number;
  readonly hasFailed: boolean;
}

const initialState: NodePickerState = {
  items: [],
  selectedItems: [],
  maxSelectedNodes: MAX_NO_SELECTED_NODES,
  hasFailed: false,
  loading: 0,
};

export const nodePickerSlice = createSlice({
  name: 'eNodesSearch',
  initialState,
  reducers: {
    markItem: (state, { payload: node }: PayloadAction<string>) => {
      const others = state.selectedItems.filter((one) => one !== node);
      const isNew = others.length === state.selectedItems.length;
      return { ...state, selectedItems: isNew ? [...others, node] : others };
    },
    fetchENodes: (state, { payload }: PayloadAction<Pick<NodePickerState, 'items' | 'maxSelectedNodes'>>) => ({
      ...state,
      ...payload,
      hasFailed: false,
    }),
    error: (state) => ({ ...state, hasFailed: true }),
    loading: (state, { payload: loading }: PayloadAction<number>) => ({ ...state, loading }),
    CLEAR_DATA: () => initialState,
  },
});
