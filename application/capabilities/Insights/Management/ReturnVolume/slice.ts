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
import { type NffFigures, NO_CHART, NO_FIGURES, nffCases } from '../core/nff/state';
import type { CustomerLocationNode, ProductComplaint, ReturnVolumeProduct } from '../core/reportRecords';
import { type Choice, NOTHING_FOUND, type ReportState, reportCases } from '../core/reportState';

interface SearchPanelInputs {
  readonly customer: Choice;
  readonly province: Choice;
  readonly locations: {
    readonly items: readonly CustomerLocationNode[];
    readonly selected: readonly LocationEntry[];
  };
  readonly productGroups: { readonly items: readonly MultiPickerItem[] };
  readonly productName: { readonly value: string };
  readonly productNumber: { readonly value: string };
  readonly repairAction: { readonly items: readonly MultiPickerItem[] };
}

interface ReturnVolumeState extends ReportState<SearchPanelInputs, ReturnVolumeProduct>, NffFigures {
  readonly picturesList: readonly ProductComplaint[];
  readonly picturesErrors: readonly string[];
}

const NO_PRODUCT = { productName: { value: '' }, productNumber: { value: '' } };

const initialState: ReturnVolumeState = {
  ...NOTHING_FOUND,
  ...NO_FIGURES,
  searchPanelInputs: {
    ...NO_PRODUCT,
    customer: { value: '', items: [] },
    province: { value: HW_REPL_HIST_PROVINCES_ALL, items: [] },
    locations: { items: [], selected: [] },
    productGroups: { items: [] },
    repairAction: {
      items: prepareMultiPickerData([STATUS_NOT_FAULT_FOUND, STATUS_SCRAP, STATUS_NO_INFO, STATUS_REPAIRED]),
    },
  },
  picturesList: [],
  picturesErrors: [],
  loading: false,
};

const { withInputs, changeInput, ...cases } = reportCases<ReturnVolumeState>();

interface CustomersFilters {
  readonly customer: string;
  readonly provinces: readonly string[];
  readonly locations: readonly CustomerLocationNode[];
  readonly productGroups: readonly MultiPickerItem[];
}

/** Another customer has other filters. None of them is set yet. */
const withCustomer = (
  state: ReturnVolumeState,
  { customer, provinces, locations, productGroups }: CustomersFilters,
  customers = state.searchPanelInputs.customer.items,
) =>
  withInputs(state, {
    customer: { value: customer, items: customers },
    province: { value: HW_REPL_HIST_PROVINCES_ALL, items: provinces },
    locations: { items: locations, selected: [] },
    productGroups: { items: productGroups },
  });

export const returnVolumeSlice = createSlice({
  name: 'hwReturnInsights',
  initialState,
  reducers: {
    ...nffCases<ReturnVolumeState>(),
    nffCustomers: (
      state,
      {
        payload: { customers, ...filters },
      }: PayloadAction<CustomersFilters & { readonly customers: readonly string[] }>,
    ) => withCustomer(state, filters, customers),
    nffSetCustomer: (state, { payload }: PayloadAction<CustomersFilters>) => withCustomer(state, payload),
    setProvince: changeInput('province'),
    setSelectedLocations: changeInput('locations'),
    setSelectedProductGroups: changeInput('productGroups'),
    setSelectedRepairAction: changeInput('repairAction'),
    updateInputValue: cases.storeText,
    nffLoading: cases.storeLoading,
    nffError: cases.storeErrors,
    nffFetchTable: cases.storeRows,
    scrollToTable: cases.storeScroll,
    nffClear: (state) => {
      const { items } = state.searchPanelInputs.locations;
      const locations = { items, selected: [] };
      return { ...withInputs(state, { ...NO_PRODUCT, locations }), ...NOTHING_FOUND, ...NO_CHART };
    },
    picturesListFetch: (state, { payload }: PayloadAction<readonly ProductComplaint[]>) => ({
      ...state,
      picturesList: payload,
    }),
    picturesListError: (state, { payload: picturesErrors }: PayloadAction<readonly string[]>) => ({
      ...state,
      picturesErrors,
    }),
    picturesListClear: (state) => ({ ...state, picturesList: [], picturesErrors: [] }),
  },
});
