import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface DevToolsState {
  readonly templateVar: string;
  readonly isLockToPortrait: boolean;
}

const initialState: DevToolsState = { templateVar: 'templateValue', isLockToPortrait: false };

export const devToolsSlice = createSlice({
  name: 'DEV_TOOLS_VIEW',
  initialState,
  reducers: {
    TEMPLATE_CONST: (state, { payload }: PayloadAction<Pick<DevToolsState, 'templateVar'>>) => ({
      ...state,
      ...payload,
    }),
    LOCK_TO_PORTRAIT: (state, { payload }: PayloadAction<{ readonly value: boolean }>) => ({
      ...state,
      isLockToPortrait: payload.value,
    }),
  },
});
