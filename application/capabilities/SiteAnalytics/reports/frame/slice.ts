import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../../frame/slices/loading';

/** The part of a report that is shown. */
export interface Shown {
  /** The position of the audit among those that the report was opened with. */
  readonly auditIndex: number;
  /** The table that is shown, if the report has several. */
  readonly view: string;
  readonly rows: readonly object[];
}

interface ReportState extends WithLoading {
  readonly shown?: Shown;
  /** Why the last load failed: the HTTP status, or 0 if there was none. */
  readonly failure?: number;
}

const initialState: ReportState = { loading: 0 };

/** Every report has a slice of its own with the same fields. */
export const createReportSlice = (name: string) =>
  createSlice({
    name,
    initialState,
    reducers: {
      GET_REPORT: ({ loading }, { payload: shown }: PayloadAction<Shown>): ReportState => ({ loading, shown }),
      ERROR: (state, { payload: failure }: PayloadAction<number>) => ({ ...state, failure }),
      LOADING: (state, { payload: loading }: PayloadAction<number>) => ({ ...state, loading }),
      CLEAR_DATA: () => initialState,
    },
  });

export type ReportSlice = ReturnType<typeof createReportSlice>;
