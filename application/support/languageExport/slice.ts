import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../frame/slices/loading';

interface LanguageExportState extends WithLoading {
  /** Empty for English, the app's own language. */
  readonly language: string;
}

const initialState: LanguageExportState = { loading: 0, language: '' };

export const languageExportSlice = createSlice({
  name: 'languageExport',
  initialState,
  reducers: {
    UPDATE_LOADING: (state, { payload }: PayloadAction<WithLoading>) => ({ ...state, ...payload }),
    SELECT_LANGUAGE: (state, { payload }: PayloadAction<Pick<LanguageExportState, 'language'>>) => ({
      ...state,
      ...payload,
    }),
    CLEAR: () => initialState,
  },
});
