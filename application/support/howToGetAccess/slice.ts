import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../frame/slices/loading';

const initialState: WithLoading = { loading: 0 };

export const howToGetAccessSlice = createSlice({
  name: 'HowToGetAccess',
  initialState,
  reducers: {
    LOADING: (_state, { payload }: PayloadAction<{ readonly result: number }>) => ({ loading: payload.result }),
  },
});
