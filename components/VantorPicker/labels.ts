export interface PickerOption {
  readonly key: string | number;
  /** Records from a database may have no label. */
  readonly label: string | null;
  readonly value: unknown;
  readonly index?: number;
}

/** Labels that are longer than Max are cut to Min letters. Both depend on the width of the window. */
export const NumberOfLettersToShow = {
  Max340And360: 14,
  Min340And360: 12,
  Max360And390: 15,
  Min360And390: 13,
  Max390And400: 16,
  Min390And400: 14,
  Max400And410: 17,
  Min400And410: 15,
  Max410And420: 18,
  Min410And420: 16,
} as const;

const letters = NumberOfLettersToShow;
const BANDS = [
  { above: 340, upTo: 360, max: letters.Max340And360, min: letters.Min340And360 },
  { above: 360, upTo: 390, max: letters.Max360And390, min: letters.Min360And390 },
  { above: 390, upTo: 400, max: letters.Max390And400, min: letters.Min390And400 },
  { above: 400, upTo: 410, max: letters.Max400And410, min: letters.Min400And410 },
  { above: 410, upTo: 420, max: letters.Max410And420, min: letters.Min410And420 },
];

export const SetNumberOfLettersToShow = (max: number, min: number, label: string): string =>
  label.length > max ? `${label.slice(0, min)}..` : label;

export function processSelectedLabel(width: number, label: string): string {
  const band = BANDS.find(({ above, upTo }) => width > above && width <= upTo);
  return band ? SetNumberOfLettersToShow(band.max, band.min, label) : label;
}
