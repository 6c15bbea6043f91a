export interface Figure {
  readonly name: string;
  readonly value: number;
  readonly unit: 'ms' | 'kB';
  /** The same work on the bare libraries, measured in the same run. */
  readonly floor?: number;
  readonly budget: { readonly atMost: number } | { readonly timesFloor: number };
}

export const median = (values: readonly number[]): number =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

const limitOf = ({ budget, floor = Number.NaN }: Figure) =>
  'atMost' in budget ? budget.atMost : budget.timesFloor * floor;

/** Prints a figure beside its floor and its budget; answers whether it keeps the budget. */
export function report(figure: Figure): boolean {
  const { name, value, unit, floor, budget } = figure;
  const isKept = value <= limitOf(figure);
  const beside = floor === undefined ? '' : `, floor ${floor.toFixed(1)} ${unit} (${(value / floor).toFixed(2)} times)`;
  const allowed = 'atMost' in budget ? `${budget.atMost} ${unit}` : `${budget.timesFloor} times the floor`;
  console.log(`${isKept ? '✓' : '✗'} ${name}: ${value.toFixed(1)} ${unit}${beside}; budget ${allowed}`);
  return isKept;
}
