import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { LocationEntry } from '../CustomerLocationSearch/locations';
import { HW_REPL_HIST_PROVINCES_ALL } from '../core/managementCockpitConstants';
import type { CustomerLocationNode } from '../core/reportRecords';
import { type Choice, NOTHING_FOUND, type ReportState, reportCases } from '../core/reportState';
import { HW_REPL_HIST_RETURNS_ALL } from '../core/returnsExpression';
import type { ReplacementHistoryRow } from './rows';

interface SearchPanelInputs {
  readonly customer: Choice;
  readonly province: Choice;
  readonly siteIds: { readonly value: readonly string[] };
  readonly locations: {
    readonly items: readonly CustomerLocationNode[];
    readonly selected: readonly LocationEntry[];
  };
  readonly returnsOption: { readonly value: string };
  readonly returnsValue: { readonly value: string };
  readonly timeFrameOption: { readonly value: string };
}

type SiteHistoryState = ReportState<SearchPanelInputs, ReplacementHistoryRow>;

const NO_FILTER = {
  siteIds: { value: [] },
  returnsOption: { value: HW_REPL_HIST_RETURNS_ALL },
  returnsValue: { value: '1' },
};

const initialState: SiteHistoryState = {
  ...NOTHING_FOUND,
  searchPanelInputs: {
    ...NO_FILTER,
    customer: { value: '', items: [] },
    province: { value: HW_REPL_HIST_PROVINCES_ALL, items: [] },
    locations: { items: [], selected: [] },
    timeFrameOption: { value: 'Last2Years' },
  },
  loading: false,
};

const { withInputs, changeInput, ...cases } = reportCases<SiteHistoryState>();

interface CustomersFilters {
  readonly customer: string;
  readonly provinces: readonly string[];
  readonly locations: readonly CustomerLocationNode[];
}

interface OtherReport {
  readonly customer: string;
  readonly customers: readonly string[];
  readonly siteId: string;
  readonly items: readonly ReplacementHistoryRow[];
}

const filtersOf = ({ provinces, locations }: CustomersFilters) => ({
  province: { value: HW_REPL_HIST_PROVINCES_ALL, items: provinces },
  locations: { items: locations, selected: [] },
});

export const siteHistorySlice = createSlice({
  name: 'hwReplacementHistory',
  initialState,
  reducers: {
    customers: (
      state,
      {
        payload: { customers, ...filters },
      }: PayloadAction<CustomersFilters & { readonly customers: readonly string[] }>,
    ) =>
      withInputs(state, {
        ...NO_FILTER,
        ...filtersOf(filters),
        customer: { value: filters.customer, items: customers },
      }),
    setCustomer: (state, { payload }: PayloadAction<CustomersFilters>) =>
      withInputs(state, {
        ...filtersOf(payload),
        siteIds: NO_FILTER.siteIds,
        customer: { ...state.searchPanelInputs.customer, value: payload.customer },
      }),
    setProvince: changeInput('province'),
    setSiteIds: changeInput('siteIds'),
    setSelectedLocations: changeInput('locations'),
    setReturnsOption: changeInput('returnsOption'),
    setReturnsValue: changeInput('returnsValue'),
    setTimeFrameOption: changeInput('timeFrameOption'),
    loading: cases.storeLoading,
    error: cases.storeErrors,
    fetch: cases.storeRows,
    redirectionFromOtherReport: (
      state,
      { payload: { customer, customers, siteId, items } }: PayloadAction<OtherReport>,
    ) => ({
      ...withInputs(state, { customer: { value: customer, items: customers }, siteIds: { value: [siteId] } }),
      table: { items, searched: true },
      scrollToTable: true,
    }),
    scrollToTable: cases.storeScroll,
    clear: (state) => {
      const { customer, province, locations } = state.searchPanelInputs;
      return {
        ...withInputs(state, {
          ...initialState.searchPanelInputs,
          customer,
          ...filtersOf({ customer: customer.value, provinces: province.items, locations: locations.items }),
        }),
        ...NOTHING_FOUND,
      };
    },
  },
});
