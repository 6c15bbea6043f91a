export interface ContactNumber {
  /** The digits to dial. */
  readonly phoneNumber: string;
  readonly description: string;
}

/** The emergency numbers, by the code of the market area. */
export const MARKET_AREA_NUMBERS: Readonly<Record<string, readonly ContactNumber[]>> = {
  MNAM: [
    { phoneNumber: '+1 202 555 0141', description: 'United States' },
    { phoneNumber: '+1 613 555 0172', description: 'Canada' },
  ],
  MLAT: [
    { phoneNumber: '+1 809 555 0134', description: 'Dominican Republic' },
    { phoneNumber: '+1 876 555 0156', description: 'Jamaica' },
    { phoneNumber: '+1 787 555 0123', description: 'Puerto Rico' },
  ],
  MEUR: [
    { phoneNumber: '+33 1 99 00 12 34', description: 'France' },
    { phoneNumber: '+49 30 23125 012', description: 'Germany' },
    { phoneNumber: '+353 20 912 0123', description: 'Ireland' },
    { phoneNumber: '+46 8 465 004 12', description: 'Sweden' },
    { phoneNumber: '+44 20 7946 0123', description: 'United Kingdom' },
  ],
  MAFM: [
    { phoneNumber: '+33 1 99 00 45 67', description: 'Africa (line in Paris)' },
    { phoneNumber: '+44 20 7946 0871', description: 'Middle East (line in London)' },
  ],
  MASP: [
    { phoneNumber: '+61 2 5550 1234', description: 'Australia' },
    { phoneNumber: '+1 671 555 0187', description: 'Guam' },
  ],
};
