import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export interface SiteIdEntry {
  readonly siteId: string;
  /** The entry's position in the answer, since an id may come twice. */
  readonly itemUniqueKey: number;
}

interface SiteIdState {
  readonly items: readonly SiteIdEntry[];
  /** The checked sites, in the order in which the user checked them. */
  readonly selectedItems: readonly SiteIdEntry[];
  readonly searchText: string;
  readonly errors: readonly string[];
  readonly loading: boolean;
}

interface Fetched {
  readonly siteIds: readonly (string | null)[];
  /** The sites that the report has chosen already. */
  readonly selected: readonly string[];
}

/** The service's name for the place of units whose site nobody knows. */
const SITE_ID_NOT_DEFINED = 'Not defined';

const initialState: SiteIdState = { items: [], selectedItems: [], searchText: '', errors: [], loading: false };

export const siteIdSlice = createSlice({
  name: 'siteIdSearch',
  initialState,
  reducers: {
    fetchSites: (state, { payload: { siteIds, selected } }: PayloadAction<Fetched>) => {
      const items = siteIds.map((siteId, itemUniqueKey) => ({ siteId: siteId ?? SITE_ID_NOT_DEFINED, itemUniqueKey }));
      return { ...state, items, selectedItems: selected.flatMap((siteId) => items[siteIds.indexOf(siteId)] ?? []) };
    },
    changeSearchText: (state, { payload }: PayloadAction<string>) => ({ ...state, searchText: payload }),
    markItem: (state, { payload }: PayloadAction<SiteIdEntry>) => {
      const others = state.selectedItems.filter(({ itemUniqueKey }) => itemUniqueKey !== payload.itemUniqueKey);
      const wasChecked = others.length < state.selectedItems.length;
      return { ...state, selectedItems: wasChecked ? others : [...others, payload] };
    },
    UNMARK_ALL: (state) => ({ ...state, selectedItems: [] }),
    loading: (state, { payload }: PayloadAction<boolean>) => ({ ...state, loading: payload }),
    error: (state, { payload }: PayloadAction<readonly string[]>) => ({ ...state, errors: payload }),
    RESET_STATE: () => initialState,
  },
});
