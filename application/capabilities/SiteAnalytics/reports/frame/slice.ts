import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WithLoading } from '../../../../frame/slices/loading';

/** What of a report is shown. */
export interface Shown {
  /** The place of the audit among those that the report was opened with. */
  readonly auditIndex: number;
  /** Which of its tables, in a report that has several. */
  readonly view: string;
  readonly rows: readonly object[];
}

interface ReportState extends WithLoading {
  readonly shown?: Shown;
  /** Why the last load failed: the HTTP status, or 0 without any. */
  readonly failure?: number;
}

const initialState: ReportState = { loading: 0 };

/** All reports keep the same things, each in a slice of its own. */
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
