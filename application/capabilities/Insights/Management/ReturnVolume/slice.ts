import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { MultiPickerItem } from '../../../../../components/VantorFormMultiChoicePicker';
import type { LocationEntry } from '../CustomerLocationSearch/locations';
import { prepareMultiPickerData } from '../core/filters';
import {
  HW_REPL_HIST_PROVINCES_ALL,
  STATUS_NO_INFO,
  STATUS_NOT_FAULT_FOUND,
  STATUS_REPAIRED,
  STATUS_SCRAP,
} from '../core/managementCockpitConstants';
import type { CustomerLocationNode, ProductComplaint, ReturnVolumeProduct } from '../core/reportRecords';

interface SearchPanelInputs {
  readonly customer: { readonly value: string; readonly items: readonly string[] };
  readonly province: { readonly value: string; readonly items: readonly string[] };
  readonly locations: {
    readonly items: readonly CustomerLocationNode[];
    readonly selected: readonly LocationEntry[];
    /** Whether all that the picker showed was chosen. */
    readonly areAllSelected: boolean;
  };
  readonly productGroups: { readonly items: readonly MultiPickerItem[] };
  readonly productName: { readonly value: string };
  readonly productNumber: { readonly value: string };
  readonly repairAction: { readonly items: readonly MultiPickerItem[] };
}

interface ReturnVolumeState {
  readonly searchPanelInputs: SearchPanelInputs;
  /** Rows came, and the screen has not gone to them yet. */
  readonly scrollToTable: boolean;
  readonly nff: {
    readonly table: { readonly items: readonly ReturnVolumeProduct[]; readonly searched: boolean };
    readonly picturesList: readonly ProductComplaint[];
    readonly loading: boolean;
    /** What the last failure said. It stands in place of the report. */
    readonly errors: readonly string[];
  };
}

const EMPTY_TABLE: ReturnVolumeState['nff']['table'] = { items: [], searched: false };

const initialState: ReturnVolumeState = {
  searchPanelInputs: {
    customer: { value: '', items: [] },
    province: { value: HW_REPL_HIST_PROVINCES_ALL, items: [] },
    locations: { items: [], selected: [], areAllSelected: false },
    productGroups: { items: [] },
    productName: { value: '' },
    productNumber: { value: '' },
    repairAction: {
      items: prepareMultiPickerData([STATUS_NOT_FAULT_FOUND, STATUS_SCRAP, STATUS_NO_INFO, STATUS_REPAIRED]),
    },
  },
  scrollToTable: false,
  nff: { table: EMPTY_TABLE, picturesList: [], loading: false, errors: [] },
};

const withInputs = (state: ReturnVolumeState, inputs: Partial<SearchPanelInputs>): ReturnVolumeState => ({
  ...state,
  searchPanelInputs: { ...state.searchPanelInputs, ...inputs },
});

const withReport = (state: ReturnVolumeState, nff: Partial<ReturnVolumeState['nff']>): ReturnVolumeState => ({
  ...state,
  nff: { ...state.nff, ...nff },
});

/** The case that takes a change to one input. */
const change =
  <Name extends keyof SearchPanelInputs>(name: Name) =>
  (state: ReturnVolumeState, { payload }: PayloadAction<Partial<SearchPanelInputs[Name]>>) =>
    withInputs(state, { [name]: { ...state.searchPanelInputs[name], ...payload } });

interface CustomersFilters {
  readonly customer: string;
  readonly provinces: readonly string[];
  readonly locations: readonly CustomerLocationNode[];
  readonly productGroups: readonly MultiPickerItem[];
}

/** Another customer has other filters, and none of them is set. */
const withCustomer = (
  state: ReturnVolumeState,
  { customer, provinces, locations, productGroups }: CustomersFilters,
  customers = state.searchPanelInputs.customer.items,
) =>
  withInputs(state, {
    customer: { value: customer, items: customers },
    province: { value: HW_REPL_HIST_PROVINCES_ALL, items: provinces },
    locations: { items: locations, selected: [], areAllSelected: false },
    productGroups: { items: productGroups },
  });

export const returnVolumeSlice = createSlice({
  name: 'hwReturnInsights',
  initialState,
  reducers: {
    nffCustomers: (
      state,
      {
        payload: { customers, ...filters },
      }: PayloadAction<CustomersFilters & { readonly customers: readonly string[] }>,
    ) => withReport(withCustomer(state, filters, customers), { errors: [] }),
    nffSetCustomer: (state, { payload }: PayloadAction<CustomersFilters>) => withCustomer(state, payload),
    setProvince: change('province'),
    setSelectedLocations: change('locations'),
    setSelectedProductGroups: change('productGroups'),
    setSelectedRepairAction: change('repairAction'),
    updateInputValue: (
      state,
      {
        payload: { inputName, inputValue },
      }: PayloadAction<{ readonly inputName: 'productName' | 'productNumber'; readonly inputValue: string }>,
    ) => withInputs(state, { [inputName]: { value: inputValue } }),
    nffLoading: (state, { payload }: PayloadAction<boolean>) => withReport(state, { loading: payload }),
    nffError: (state, { payload }: PayloadAction<readonly string[]>) => withReport(state, { errors: payload }),
    nffFetchTable: (state, { payload }: PayloadAction<readonly ReturnVolumeProduct[]>) => ({
      ...withReport(state, { table: { items: payload, searched: true } }),
      scrollToTable: payload.length > 0,
    }),
    scrollToTable: (state, { payload }: PayloadAction<boolean>) => ({ ...state, scrollToTable: payload }),
    nffClear: (state) =>
      withInputs(withReport({ ...state, scrollToTable: false }, { table: EMPTY_TABLE, errors: [] }), {
        productName: initialState.searchPanelInputs.productName,
        productNumber: initialState.searchPanelInputs.productNumber,
      }),
    picturesListFetch: (state, { payload }: PayloadAction<readonly ProductComplaint[]>) =>
      withReport(state, { picturesList: payload }),
    picturesListClear: (state) => withReport(state, { picturesList: [] }),
  },
});
