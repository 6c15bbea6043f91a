import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { NetworkRow } from '../core/reportRecords';
import { type Choice, NOTHING_FOUND, type ReportState, reportCases } from '../core/reportState';
import { HW_REPL_HIST_RETURNS_ALL } from '../core/returnsExpression';
import type { MonthColumn } from './months';

interface SearchPanelInputs {
  readonly customer: Choice;
  readonly siteIds: { readonly value: readonly string[] };
  readonly level2TypeOption: { readonly value: string };
  readonly nffStatusOption: { readonly value: string };
  readonly returnsOption: { readonly value: string };
  readonly returnsValue: { readonly value: string };
  readonly productName: { readonly value: string };
  readonly timeFrameOption: { readonly value: string };
}

interface NetworkHistoryState extends ReportState<SearchPanelInputs, NetworkRow> {
  readonly months: readonly MonthColumn[];
  /** Whether there are counts that fit no month. */
  readonly hasStrays: boolean;
  /** The first month in view. It is the same in every row. */
  readonly firstMonth: number;
}

const initialState: NetworkHistoryState = {
  ...NOTHING_FOUND,
  searchPanelInputs: {
    customer: { value: '', items: [] },
    siteIds: { value: [] },
    level2TypeOption: { value: '' },
    nffStatusOption: { value: '' },
    returnsOption: { value: HW_REPL_HIST_RETURNS_ALL },
    returnsValue: { value: '0' },
    productName: { value: '' },
    timeFrameOption: { value: 'LastYear' },
  },
  months: [],
  hasStrays: false,
  firstMonth: 0,
  loading: false,
};

const { withInputs, changeInput, ...cases } = reportCases<NetworkHistoryState>();

interface Found extends Pick<NetworkHistoryState, 'months' | 'hasStrays'> {
  readonly items: readonly NetworkRow[];
}

export const networkHistorySlice = createSlice({
  name: 'networkHwReplacementHistory',
  initialState,
  reducers: {
    customers: (state, { payload }: PayloadAction<readonly string[]>) =>
      withInputs(state, { customer: { value: payload[0] ?? '', items: payload } }),
    setCustomer: (state, { payload }: PayloadAction<string>) =>
      withInputs(state, {
        customer: { ...state.searchPanelInputs.customer, value: payload },
        siteIds: initialState.searchPanelInputs.siteIds,
      }),
    setSiteIds: changeInput('siteIds'),
    setLevel2TypeOption: changeInput('level2TypeOption'),
    setNffStatusOption: changeInput('nffStatusOption'),
    setReturnsOption: changeInput('returnsOption'),
    setTimeFrameOption: changeInput('timeFrameOption'),
    updateInputValue: cases.storeText,
    loading: cases.storeLoading,
    error: cases.storeErrors,
    fetch: (state, { payload: { items, ...months } }: PayloadAction<Found>) => ({
      ...state,
      ...months,
      table: { items, searched: true },
      scrollToTable: true,
      firstMonth: 0,
    }),
    verticalScrollOffset: (state, { payload }: PayloadAction<number>) => ({ ...state, firstMonth: payload }),
    scrollToTable: cases.storeScroll,
    clear: () => initialState,
  },
});
