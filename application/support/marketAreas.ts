import type { PickerOption } from '../../components/VantorPicker';

interface MarketArea {
  readonly value: string;
  readonly name: string;
}

const area = (value: string, description: string): MarketArea => ({
  value,
  name: `Market Area ${description} (${value})`,
});

/** Support is organised by these parts of the world. */
export const MARKET_AREAS: readonly MarketArea[] = [
  area('MNAM', 'North America'),
  area('MLAT', 'Latin America'),
  area('MEUR', 'Europe'),
  area('MAFM', 'Africa and Middle East'),
  area('MASP', 'Asia Pacific'),
];

export const marketAreaOptions: readonly PickerOption[] = MARKET_AREAS.map(({ value, name }) => ({
  key: value,
  value,
  label: name,
}));
