import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { QueuedOperation } from '../../data/dispatcher';

/** A change of the queue. Its time is written for the user. */
export type ListedOperation = Omit<QueuedOperation, 'op_timestamp'> & { readonly op_timestamp: string };

interface QueueState {
  /** Newest first. */
  readonly elements: readonly ListedOperation[];
  readonly Loading: boolean;
  readonly syncStatus: 'Active' | 'Stopped' | '';
}

const initialState: QueueState = { elements: [], Loading: true, syncStatus: '' };

const NAME = 'dispatcherSyncQueue';

const RELOAD = createAction(`${NAME}+"RELOAD`);

export const dispatcherSyncQueueSlice = createSlice({
  name: NAME,
  initialState,
  reducers: {
    RENDER: (_state, { payload }: PayloadAction<Pick<QueueState, 'elements' | 'syncStatus'>>) => ({
      ...payload,
      Loading: false,
    }),
  },
  extraReducers: (builder) => {
    builder.addCase(RELOAD, (state) => ({ ...state, Loading: true }));
  },
});

export const types = { ...dispatcherSyncQueueSlice.actions, RELOAD };
