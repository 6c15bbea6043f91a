import type { MultiPickerItem } from '../../../../../components/VantorFormMultiChoicePicker';
import { type LocationEntry, listLocations } from '../CustomerLocationSearch/locations';
import { HW_REPL_HIST_PROVINCES_ALL } from './managementCockpitConstants';
import type { CustomerDictData, CustomerLocationNode } from './reportRecords';

export interface Locations {
  readonly items: readonly CustomerLocationNode[];
  readonly selected: readonly LocationEntry[];
}

/** The locations that a search names. If all were chosen it names none: an address has no room for hundreds of names. */
export const narrowing = ({ items, selected }: Locations): readonly LocationEntry[] =>
  selected.length < listLocations(items, []).length ? selected : [];

const encodedNames = (entries: readonly LocationEntry[]) =>
  entries.map(({ name }) => encodeURIComponent(name)).join(';');

/** The chosen countries and the chosen cities, as a query needs them. */
export const prepareCountriesData = (entries: readonly LocationEntry[]) =>
  encodedNames(entries.filter(({ parent }) => !parent));
export const prepareCitiesData = (entries: readonly LocationEntry[]) =>
  encodedNames(entries.filter(({ parent }) => parent));

/** The options of a picker, all of them checked. */
export const prepareMultiPickerData = (texts: readonly string[]): readonly MultiPickerItem[] =>
  texts.map((text) => ({ checked: true, label: text, value: text, key: text }));

export const joinCheckedValues = (items: readonly MultiPickerItem[], separator = ';') =>
  items.flatMap(({ checked, value }) => (checked ? encodeURIComponent(String(value)) : [])).join(separator);

/** If a filter has options, the search needs at least one of them. */
export const hasCheckedItem = (items: readonly MultiPickerItem[]) =>
  items.length === 0 || items.some(({ checked }) => checked);

export const allChecked = (items: readonly MultiPickerItem[]): readonly MultiPickerItem[] =>
  items.map((item) => (item.checked ? item : { ...item, checked: true }));

/** The filters that a customer's data offer. */
export const filtersOf = ({ provinces, locations, productGroups }: CustomerDictData = {}) => ({
  provinces: [HW_REPL_HIST_PROVINCES_ALL, ...(provinces ?? []).filter((province) => province !== null)],
  locations: locations ?? [],
  productGroups: prepareMultiPickerData([...(productGroups ?? [])].sort()),
});
