import { Chance } from '../chance';

interface City {
  readonly name: string;
  readonly country: string;
  readonly province?: string;
}

export interface Site {
  readonly siteId: string;
  readonly city: City;
}

export interface ReportedCustomer {
  readonly name: string;
  readonly cities: readonly City[];
  readonly sites: readonly Site[];
  /** The data warehouse answers with this error when asked about the customer. */
  readonly refusal?: { readonly status: 403 | 500 | 504; readonly text: string };
}

const citiesOf = (countries: Readonly<Record<string, readonly string[]>>): City[] =>
  Object.entries(countries).flatMap(([country, names]) => names.map((name) => ({ name, country })));

const provincial = (country: string, provinces: Readonly<Record<string, readonly string[]>>): City[] =>
  Object.entries(provinces).flatMap(([province, names]) => names.map((name) => ({ name, country, province })));

function withSites(name: string, prefix: string, count: number, cities: readonly City[]): ReportedCustomer {
  const chance = new Chance(name);
  const sites = Array.from({ length: count }, (_, index) => ({
    siteId: `${prefix}_${String(index * 3 + 1).padStart(5, '0')}`,
    city: chance.oneOf(cities),
  }));
  return { name, cities, sites };
}

const refused = (name: string, refusal: ReportedCustomer['refusal']): ReportedCustomer => ({
  name,
  cities: citiesOf({ Brazil: ['Curitiba', 'São Paulo'] }),
  sites: [],
  refusal,
});

/** More than an address can name. */
const MANY_CITIES = ['Arka', 'Bala', 'Chandra', 'Deva', 'Ganga', 'Hari', 'Indra', 'Jaya', 'Kamala', 'Lila'].flatMap(
  (name) =>
    ['pur', 'nagar', 'garh', 'palli', 'giri', 'kota'].flatMap((place) =>
      ['', ' East', ' West', ' North', ' South'].map((part) => `${name}${place}${part}`),
    ),
);

export const REPORTED_CUSTOMERS: readonly ReportedCustomer[] = [
  withSites(
    'FJELLVIK MOBIL',
    'FJM',
    200,
    citiesOf({
      // Some of these test the app: a city in two countries, and a name with the character that separates names.
      Sweden: ['Göteborg', 'Kiruna; Lappland', 'Malmö', 'Stockholm', 'Uppsala'],
      Norway: ['Bergen', 'Oslo', 'Tromsø'],
      Denmark: ['Aarhus', 'København', 'Odense'],
      'Svalbard & Jan Mayen, with the research stations along the northern coast': ['Longyearbyen'],
    }),
  ),
  withSites(
    'TALBLICK FUNK',
    'TBF',
    120,
    citiesOf({
      Austria: ['Graz', 'Wien'],
      Germany: ['Köln', 'Leipzig', 'Neustadt'],
      Switzerland: ['Basel', 'Neustadt'],
    }),
  ),
  withSites(
    'VERAR IZUZOR',
    'VIZ',
    180,
    provincial('China', {
      Guangdong: ['Guangzhou', 'Shenzhen', 'Zhuhai'],
      Sichuan: ['Chengdu', 'Mianyang'],
      Yunnan: ['Dali', 'Kunming'],
      Zhejiang: ['Hangzhou', 'Ningbo', 'Wenzhou'],
    }),
  ),
  withSites('DAKSHIN TELECOM', 'DKT', 40, citiesOf({ India: MANY_CITIES })),
  refused('AURORA DO SUL', { status: 403, text: 'No permission for the data of this customer' }),
  refused('MINATO AIR NETWORKS', { status: 500, text: 'The data warehouse is being rebuilt' }),
  refused('PRAIRIE RIDGE WIRELESS', { status: 504, text: 'The data warehouse took too long' }),
];

const unique = (names: readonly string[]) => [...new Set(names)];

/** Countries with their cities. The list also has other levels, which the app ignores. */
export const locationsOf = ({ cities }: ReportedCustomer) => [
  { locationLevel: 'REGION', name: 'All regions', children: [{ name: 'North' }] },
  ...unique(cities.map(({ country }) => country)).map((name) => ({
    locationLevel: 'COUNTRY',
    name,
    children: cities.filter(({ country }) => country === name).map((city) => ({ name: city.name })),
  })),
];

/** The list contains null, since some cities belong to no province. */
export const provincesOf = ({ cities }: ReportedCustomer): readonly (string | null)[] => [
  null,
  ...unique(cities.flatMap(({ province }) => province ?? [])),
];
