import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface EmergencyContactState {
  /** The code of the chosen market area. */
  readonly marketArea: string;
}

const initialState: EmergencyContactState = { marketArea: 'DUMMY' };

/** Keeps the choice for the next visit, since nobody has time to choose in an emergency. */
export const emergencyContactSlice = createSlice({
  name: 'EmergencyContact',
  initialState,
  reducers: {
    SET_MARKET_AREA: (_state, { payload }: PayloadAction<EmergencyContactState>) => payload,
  },
});
