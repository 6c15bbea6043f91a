import { DataAccess } from '../../../data/access';

export interface Country {
  /** The code of the country. */
  readonly Country: string;
  readonly Description: string | null;
  /** The codes of its states. Most countries have none. */
  readonly allStates: readonly string[];
}

const GET_COUNTRIES_QUERY = `SELECT country.country AS Country, country.description AS Description,
    (SELECT json_group_array(state_prov) FROM state_prov WHERE state_prov.country = country.country) AS allStates
  FROM country ORDER BY country.country`;

export async function readCountries(): Promise<readonly Country[]> {
  const rows = await DataAccess.sql.fetchDataFromLocalStorage<Country & { readonly allStates: string }>(
    GET_COUNTRIES_QUERY,
  );
  return rows.map((country) => ({ ...country, allStates: JSON.parse(country.allStates) }));
}
