import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface IconsViewerState {
  readonly iconSet: string;
}

const initialState: IconsViewerState = { iconSet: '' };

export const iconsViewerSlice = createSlice({
  name: 'vercorIconsViewer',
  initialState,
  reducers: {
    SELECT_ICON_SET: (_state, { payload }: PayloadAction<IconsViewerState>) => payload,
    CLEAR: () => initialState,
  },
});
