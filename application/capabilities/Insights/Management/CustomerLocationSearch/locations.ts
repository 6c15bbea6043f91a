import { containing } from '../../../../../base/utils/stringUtils';
import type { CustomerLocationNode } from '../core/reportRecords';

/** A country or a city in the list of a customer's locations. */
export interface LocationEntry {
  readonly name: string;
  readonly checked: boolean;
  /** For a city: its country. */
  readonly parent?: string;
}

type Entries = readonly LocationEntry[];

const marked = (entry: LocationEntry, checked: boolean): LocationEntry =>
  entry.checked === checked ? entry : { ...entry, checked };

/** Lists each country with its cities behind it. Earlier choices are checked wherever their names appear. */
export function listLocations(tree: readonly CustomerLocationNode[], alreadySelected: Entries): Entries {
  const selected = new Set(alreadySelected.map(({ name }) => name));
  const entry = (name: string, parent?: string) => ({ name, parent, checked: selected.has(name) });
  return tree
    .filter(({ locationLevel }) => locationLevel === 'COUNTRY')
    .flatMap(({ name, children = [] }) => [entry(name), ...children.map((city) => entry(city.name, name))]);
}

/**
 * The list after the user has pressed an entry. Checking a city also checks its country, so that the search asks for
 * it, too. Unchecking a country also unchecks its cities.
 */
export const pressed = (entries: Entries, { name, parent, checked }: LocationEntry): Entries =>
  entries.map((entry) => {
    if (entry.name === name) return marked(entry, !checked);
    if (parent !== undefined && entry.name === parent) return marked(entry, true);
    return checked && entry.parent === name ? marked(entry, false) : entry;
  });

export const withWholeCountry = (entries: Entries, country: string): Entries =>
  entries.map((entry) => (entry.name === country || entry.parent === country ? marked(entry, true) : entry));

/** Checks or unchecks everything that is shown. What the filter hides stays as it is. */
export function withAllShown(entries: Entries, shown: Entries, checked: boolean): Entries {
  const names = new Set(shown.map(({ name }) => name));
  return entries.map((entry) => (names.has(entry.name) ? marked(entry, checked) : entry));
}

/** The cities that contain the text, and the countries that they are in. */
export function matching(entries: Entries, text: string): Entries {
  if (!text.trim()) return entries;
  const matches = containing(text);
  const cities = new Set(entries.filter(({ name, parent }) => parent !== undefined && matches(name)));
  const countries = new Set([...cities].map(({ parent }) => parent));
  return entries.filter((entry) => (entry.parent === undefined ? countries.has(entry.name) : cities.has(entry)));
}
