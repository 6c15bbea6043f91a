import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** A user has one list of favourites for each customer and each kind of collection. */
export interface FavouriteList {
  readonly customerId: string;
  readonly report: string;
}

interface FavouritesState {
  readonly customer: {
    readonly list?: FavouriteList;
    readonly loading: boolean;
    /** The list could not be loaded. It stays unknown until it is there. */
    readonly error: boolean;
    /** Names as the user reads them, in the order of their characters. */
    readonly favoriteNodes: readonly string[];
  };
}

const initialState: FavouritesState = { customer: { loading: false, error: false, favoriteNodes: [] } };

export const isSame = (a: FavouriteList, b?: FavouriteList) => a.customerId === b?.customerId && a.report === b.report;

interface Answered {
  readonly list: FavouriteList;
  /** Missing if they could not be loaded. */
  readonly favoriteNodes?: readonly string[];
}

export const favouritesSlice = createSlice({
  name: 'siteAnalytics',
  initialState,
  reducers: {
    /** Removes another customer's nodes before the new ones are there, so that nobody orders them by mistake. */
    fetchCustomerFavoriteNodesRequest: ({ customer }, { payload: list }: PayloadAction<FavouriteList>) => ({
      customer: { list, loading: true, error: customer.error && isSame(list, customer.list), favoriteNodes: [] },
    }),
    changeCustomerFavoriteNodesRequest: ({ customer }) => ({ customer: { ...customer, loading: true } }),
    /** If the answer is about another list than the present one, it comes too late. */
    customerFavoriteNodesAnswer: (state, { payload: { list, favoriteNodes } }: PayloadAction<Answered>) => {
      if (!isSame(list, state.customer.list)) return state;
      const sorted = [...(favoriteNodes ?? [])].sort();
      return { customer: { list, loading: false, error: !favoriteNodes, favoriteNodes: sorted } };
    },
    clearCustomerFavoriteNodes: () => initialState,
  },
});
