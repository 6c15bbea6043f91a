import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { SyncError } from './syncErrors';

const LABELS = {
  id: 'SyncErrors.Id',
  tableName: 'SyncErrors.TableName',
  errorStatus: 'SyncErrors.ErrorStatus',
  errorMessage: 'SyncErrors.ErrorMessage',
} as const;

type Field = keyof typeof LABELS;
type ErrorDetails = Readonly<Record<Field, { readonly label: string; readonly value: string }>>;

const detailsOf = (error?: SyncError): ErrorDetails => {
  const field = (name: Field) => ({ label: LABELS[name], value: String(error?.[name] ?? '') });
  return {
    id: field('id'),
    tableName: field('tableName'),
    errorStatus: field('errorStatus'),
    errorMessage: field('errorMessage'),
  };
};

const initialState = { errorDetails: detailsOf() };

export const syncErrorsDetailsSlice = createSlice({
  name: 'syncErrorsDetails',
  initialState,
  reducers: {
    RESETSTATE: () => initialState,
    UPDATE_ERROR_DETAILS: (_state, { payload }: PayloadAction<{ readonly errorDetails: SyncError }>) => ({
      errorDetails: detailsOf(payload.errorDetails),
    }),
  },
});
