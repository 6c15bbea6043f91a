import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface ScrapPicturesState {
  /** The pictures of one returned unit, each as its content in base64 once it was loaded. */
  readonly picturesPreviewUrls: readonly string[];
  readonly loading: boolean;
  readonly errors: readonly string[];
}

const initialState: ScrapPicturesState = { picturesPreviewUrls: [], loading: false, errors: [] };

export const scrapPicturesSlice = createSlice({
  name: 'managementOpenOrder',
  initialState,
  reducers: {
    /** What is loaded already stays; an answer shows only the picture that it was asked for. */
    picturesPreviewUrlsFetch: (state, { payload }: PayloadAction<readonly string[]>) => ({
      ...state,
      picturesPreviewUrls: payload.map((picture, index) => picture || (state.picturesPreviewUrls[index] ?? '')),
    }),
    picturesPreviewUrlsClear: () => initialState,
    nffLoading: (state, { payload }: PayloadAction<boolean>) => ({ ...state, loading: payload }),
    nffError: (state, { payload }: PayloadAction<readonly string[]>) => ({ ...state, errors: payload }),
  },
});
