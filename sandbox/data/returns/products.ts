export interface Product {
  readonly productNo: string;
  readonly name: string;
  readonly group: string;
}

const GROUPS: readonly (readonly [group: string, prefix: string, names: readonly string[]])[] = [
  [
    'Sorvik Radio System',
    'KRU',
    ['Radio 2x40 W B1', 'Radio 4x40 W B3', 'Radio 4x80 W B7', 'Radio 2x60 W B20', 'Antenna radio 32T', 'Micro radio'],
  ],
  [
    'Pellard6000',
    'KBB',
    ['Baseband 5212', 'Baseband 6318', 'Baseband 6630', 'Timing board', 'Switch module', 'Interface board'],
  ],
  [
    'Power',
    'KPW',
    ['Rectifier 1.5 kW', 'Rectifier 3 kW', 'Battery 100 Ah', 'Distribution unit', 'Surge protector', 'Power cable'],
  ],
  [
    'Climate',
    'KCL',
    [
      'Fan tray',
      'Cabinet heater 500 W',
      'Air filter frame',
      'Heat exchanger',
      'Climate unit for outdoor cabinets in the far north, with a second heater and a door that stays free of ice',
      'Door fan',
    ],
  ],
  [
    'Transport',
    'KTR',
    ['Microwave unit 18 GHz', 'Microwave unit 80 GHz', 'Modem', 'Optics 10 km', 'Router 8 ports', 'Router 24 ports'],
  ],
];
const REVISIONS = Array.from({ length: 10 }, (_, index) => `R${index + 1}`);

/** 300 products: each model in ten revisions, each with its own number. */
export const PRODUCTS: readonly Product[] = GROUPS.flatMap(([group, prefix, names], family) =>
  names.flatMap((name, model) =>
    REVISIONS.map((revision, index) => ({
      productNo: `${prefix} ${901 + family} ${110 + model * 7}/${index + 1}`,
      name: `${name} ${revision}`,
      group,
    })),
  ),
);

export const PRODUCT_GROUPS = GROUPS.map(([group]) => group);
