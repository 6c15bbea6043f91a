/** A place with a customer's equipment. Every user of the sandbox can order for all of them. */
export interface Customer {
  readonly placeId: string;
  readonly name: string;
  readonly globalName: string;
  readonly street: string;
  readonly district?: string;
  readonly zip: string;
  readonly city: string;
  readonly state?: string;
  readonly country: string;
  /** By the name that the field-service system gives it. */
  readonly timeZone: string;
  /** By the name that Node knows. */
  readonly zone: string;
  /** A second address for replacements. */
  readonly depot: string;
  readonly contacts: readonly (readonly [firstName: string, lastName: string])[];
  readonly poRequired?: boolean;
  readonly blanketPo?: string;
  readonly needsSurvey?: boolean;
  readonly leastDescription?: number;
  readonly takesNoPickUps?: boolean;
  readonly note?: string;
  readonly allowsExpedite?: boolean;
  readonly nextBusinessDayByDefault?: boolean;
  readonly searchesLowestRevision?: boolean;
  readonly asksSiteId?: boolean;
  readonly hasTimedDelivery?: boolean;
  readonly leastTicket?: number;
  /** Whether lines of different kinds become separate RMAs. */
  readonly splitRma: 'Y' | 'N';
}

export const CUSTOMERS: readonly Customer[] = [
  {
    placeId: 'SE10410',
    name: 'Fjellvik Mobil Stockholm',
    globalName: 'FJELLVIK MOBIL',
    street: 'Hamnvägen 14',
    zip: '111 20',
    city: 'Stockholm',
    country: 'SE',
    timeZone: '(UTC+01:00) Amsterdam, Berlin, Bern, Rome, Stockholm, Vienna',
    zone: 'Europe/Stockholm',
    depot: 'Lagervägen 3',
    contacts: [
      ['Elsa', 'Lindqvist'],
      ['Nils', 'Åkerman'],
    ],
    allowsExpedite: true,
    hasTimedDelivery: true,
    splitRma: 'N',
  },
  {
    placeId: 'DE20377',
    name: 'Talblick Funk Köln',
    globalName: 'TALBLICK FUNK',
    street: 'Am Sendeturm 2',
    district: 'Hinterhaus',
    zip: '50667',
    city: 'Köln',
    country: 'DE',
    timeZone: '(UTC+01:00) Amsterdam, Berlin, Bern, Rome, Stockholm, Vienna',
    zone: 'Europe/Berlin',
    depot: 'Industriestraße 88',
    contacts: [
      ['Jonas', 'Brandt'],
      ['Miriam', 'Keller'],
      ['Tobias', 'Vogt'],
    ],
    poRequired: true,
    blanketPo: 'TBF-STANDING',
    note: 'The gate closes at 16:00. Call the contact person before you send oversized parts.',
    nextBusinessDayByDefault: true,
    asksSiteId: true,
    leastTicket: 6,
    splitRma: 'Y',
  },
  {
    placeId: 'NL30152',
    name: 'Lowland Connect Rotterdam',
    globalName: 'LOWLAND CONNECT',
    street: 'Maaskade 210',
    zip: '3071 ND',
    city: 'Rotterdam',
    country: 'NL',
    timeZone: '(UTC+01:00) Amsterdam, Berlin, Bern, Rome, Stockholm, Vienna',
    zone: 'Europe/Amsterdam',
    depot: 'Waalhaven 51',
    contacts: [['Sanne', 'de Wit']],
    needsSurvey: true,
    leastDescription: 20,
    allowsExpedite: true,
    splitRma: 'N',
  },
  {
    placeId: 'US40896',
    name: 'Prairie Ridge Wireless Chicago',
    globalName: 'PRAIRIE RIDGE WIRELESS',
    street: '1200 Lakeshore Drive',
    district: 'Suite 410',
    zip: '60611',
    city: 'Chicago',
    state: 'IL',
    country: 'US',
    timeZone: '(UTC-06:00) Central Time (US & Canada)',
    zone: 'America/Chicago',
    depot: '77 Railyard Road',
    contacts: [
      ['Grace', 'Holloway'],
      ['Marcus', 'Reed'],
    ],
    takesNoPickUps: true,
    searchesLowestRevision: true,
    hasTimedDelivery: true,
    splitRma: 'N',
  },
  {
    placeId: 'BR50231',
    name: 'Aurora do Sul Telecomunicações e Infraestrutura de Redes Móveis Cuiabá',
    globalName: 'AURORA DO SUL',
    street: 'Rua das Antenas 451',
    zip: '78005-000',
    city: 'Cuiabá',
    state: 'MT',
    country: 'BR',
    timeZone: '(UTC-04:00) Cuiaba',
    zone: 'America/Cuiaba',
    depot: 'Avenida do Porto 9',
    contacts: [['Beatriz', 'Moura']],
    splitRma: 'N',
  },
  {
    placeId: 'JP60774',
    name: 'Minato Air Networks Tokyo',
    globalName: 'MINATO AIR NETWORKS',
    street: '3-8-1 Shibaura',
    zip: '108-0023',
    city: 'Tokyo',
    country: 'JP',
    timeZone: '(UTC+09:00) Osaka, Sapporo, Tokyo',
    zone: 'Asia/Tokyo',
    depot: '2-4 Kaigan',
    contacts: [['Haruka', 'Mori']],
    allowsExpedite: true,
    nextBusinessDayByDefault: true,
    splitRma: 'N',
  },
];

/** Replacements are sent from here. Nobody can order for these places. */
export const HUBS = [
  {
    placeId: 'HUB-EU',
    name: 'Kelt hub Europe',
    street: 'Logistiekweg 1',
    zip: '1437 EM',
    city: 'Schiphol',
    country: 'NL',
  },
  {
    placeId: 'HUB-US',
    name: 'Kelt hub Americas',
    street: '500 Airport Way',
    zip: '60666',
    city: 'Chicago',
    country: 'US',
  },
] as const;

export const COUNTRIES: Readonly<Record<string, string>> = {
  BR: 'Brazil',
  CA: 'Canada',
  DE: 'Germany',
  DK: 'Denmark',
  ES: 'Spain',
  FR: 'France',
  GB: 'United Kingdom',
  IN: 'India',
  JP: 'Japan',
  NL: 'Netherlands',
  SE: 'Sweden',
  US: 'United States',
};

export const STATES: readonly (readonly [country: string, state: string, description: string])[] = [
  ['BR', 'MT', 'Mato Grosso'],
  ['BR', 'PR', 'Paraná'],
  ['BR', 'SP', 'São Paulo'],
  ['CA', 'ON', 'Ontario'],
  ['CA', 'QC', 'Quebec'],
  ['US', 'CA', 'California'],
  ['US', 'IL', 'Illinois'],
  ['US', 'NE', 'Nebraska'],
  ['US', 'TX', 'Texas'],
];

export const CODES: Readonly<Record<string, readonly (readonly [value: string, description: string])[]>> = {
  YES_NO: [
    ['Y', 'Yes'],
    ['N', 'No'],
  ],
  SFN_FAULT_CATEGORY: [
    ['1', 'No power'],
    ['2', 'Alarm on the unit'],
    ['3', 'No traffic'],
    ['4', 'Restarts by itself'],
    ['5', 'Mechanical damage'],
    ['9', 'Other'],
  ],
  SFN_SITE_VISIT_REASON: [
    ['1', 'Alarm'],
    ['2', 'Planned maintenance'],
    ['3', 'New installation'],
    ['4', 'Customer complaint'],
    ['9', 'Other'],
  ],
};
