/** A part that the sandbox's customers can return. Their contracts decide how it is replaced. */
export interface Part {
  readonly partId: string;
  readonly description: string;
  readonly category: string;
  readonly modelId: string;
  readonly lowestRevision: string;
  readonly terms: Terms;
  /** Whether it is no longer sold. Contracts still name it. */
  readonly isWithdrawn: boolean;
}

export interface Terms {
  readonly reason: string;
  readonly type: string;
  /** Turn-around time in hours. */
  readonly hours: number;
  readonly hasWaitService?: boolean;
  readonly hasDeliveryWindow?: boolean;
  readonly note?: string;
}

const TERMS: readonly Terms[] = [
  { reason: 'ADV', type: 'NBD', hours: 24 },
  { reason: 'ADV', type: 'OVR', hours: 48, hasDeliveryWindow: true, note: 'Needs two people to lift.' },
  { reason: 'QRS', type: 'STD', hours: 4, hasWaitService: true, hasDeliveryWindow: true },
  { reason: 'RRT', type: 'STD', hours: 240 },
  { reason: 'ADV', type: 'STD', hours: 72 },
  { reason: 'RPL', type: 'STD', hours: 120 },
  { reason: 'ADV', type: 'SUP', hours: 96, hasDeliveryWindow: true, note: 'Comes on a lorry with a tail lift.' },
  { reason: 'SPO', type: 'STD', hours: 48 },
  { reason: 'RCO', type: 'STD', hours: 0 },
  { reason: 'STOP', type: 'STD', hours: 0 },
];

const MODELS: readonly (readonly [category: string, prefix: string, names: readonly string[]])[] = [
  ['Radio', 'KRU', ['Radio unit 2x40 W', 'Radio unit 4x40 W', 'Radio unit 4x80 W', 'Antenna-integrated radio 32T']],
  ['Baseband', 'KBB', ['Baseband unit 6 ports', 'Baseband unit 12 ports', 'Interface board, timing', 'Switch module']],
  ['Power', 'KPW', ['Power supply 48 V 1.5 kW', 'Power supply 48 V 3 kW', 'Battery unit 100 Ah', 'Distribution unit']],
  ['Climate', 'KCL', ['Fan tray', 'Cabinet heater 500 W', 'Air filter frame', 'Heat exchanger']],
  [
    'Transport',
    'KTR',
    ['Microwave outdoor unit 18 GHz', 'Microwave modem', 'Optical transceiver 10 km', 'Router 8 ports'],
  ],
];
const REVISIONS = [1, 2, 3];

export const PARTS: readonly Part[] = MODELS.flatMap(([category, prefix, names], family) =>
  names.flatMap((description, model) => {
    const number = family * names.length + model;
    const base = `${prefix}${10110 + number * 137}`;
    return REVISIONS.map((revision) => ({
      partId: `${base}/0${revision}`,
      description,
      category,
      modelId: base,
      lowestRevision: `${base}/01`,
      terms: TERMS[number % TERMS.length] as Terms,
      isWithdrawn: revision === 1 && model === names.length - 1,
    }));
  }),
);
