import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { MultiPickerItem } from '../../../../../components/VantorFormMultiChoicePicker';
import { type Choice, NOTHING_FOUND, type ReportState, reportCases } from '../core/reportState';
import type { ReturnRateProduct } from './products';

interface SearchPanelInputs {
  readonly customer: Choice;
  readonly timeFrameOption: { readonly value: string };
  readonly locations: { readonly items: readonly MultiPickerItem[] };
  readonly productGroups: { readonly items: readonly MultiPickerItem[] };
  readonly productName: { readonly value: string };
  readonly productNumber: { readonly value: string };
}

type ReturnRateState = ReportState<SearchPanelInputs, ReturnRateProduct>;

const NO_PRODUCT = { productName: { value: '' }, productNumber: { value: '' } };

const initialState: ReturnRateState = {
  ...NOTHING_FOUND,
  searchPanelInputs: {
    ...NO_PRODUCT,
    customer: { value: '', items: [] },
    timeFrameOption: { value: 'Last2Years' },
    locations: { items: [] },
    productGroups: { items: [] },
  },
  loading: false,
};

const { withInputs, changeInput, ...cases } = reportCases<ReturnRateState>();

interface CustomersFilters {
  readonly customer: string;
  readonly locations: readonly MultiPickerItem[];
  readonly productGroups: readonly MultiPickerItem[];
}

const withCustomer = (
  state: ReturnRateState,
  { customer, locations, productGroups }: CustomersFilters,
  customers = state.searchPanelInputs.customer.items,
) =>
  withInputs(state, {
    customer: { value: customer, items: customers },
    locations: { items: locations },
    productGroups: { items: productGroups },
  });

export const returnRateSlice = createSlice({
  name: 'HwReturnRateInsights',
  initialState,
  reducers: {
    nffCustomersReturnRate: (
      state,
      {
        payload: { customers, ...filters },
      }: PayloadAction<CustomersFilters & { readonly customers: readonly string[] }>,
    ) => withCustomer(state, filters, customers),
    nffSetCustomerReturnRate: (state, { payload }: PayloadAction<CustomersFilters>) => withCustomer(state, payload),
    setTimeFrameOptionReturnRate: changeInput('timeFrameOption'),
    setSelectedLocationsReturnRate: changeInput('locations'),
    setSelectedProductGroupsReturnRate: changeInput('productGroups'),
    updateInputValueReturnRate: cases.storeText,
    nffLoadingReturnRate: cases.storeLoading,
    nffErrorReturnRate: cases.storeErrors,
    nffFetchTableReturnRate: cases.storeRows,
    scrollToTableReturnRate: cases.storeScroll,
    nffClearReturnRate: (state) => ({ ...withInputs(state, NO_PRODUCT), ...NOTHING_FOUND }),
  },
});
