import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../frame/slices/loading';
import type { ShownSection } from './schema';

interface SettingsViewState extends WithLoading {
  readonly settingsLoaded: boolean;
  readonly settingsPresenter: readonly ShownSection[];
}

const initialState: SettingsViewState = { loading: 0, settingsLoaded: false, settingsPresenter: [] };

export const settingsViewSlice = createSlice({
  name: 'SettingsView',
  initialState,
  reducers: {
    LOADING: (state, { payload }: PayloadAction<{ readonly result: number }>) => ({
      ...state,
      loading: payload.result,
    }),
    SETTINGS_LOADED: (
      _state,
      { payload }: PayloadAction<Pick<SettingsViewState, 'settingsPresenter'>>,
    ): SettingsViewState => ({ ...payload, loading: 0, settingsLoaded: true }),
  },
});
