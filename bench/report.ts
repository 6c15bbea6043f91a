export interface Figure {
  readonly name: string;
  readonly value: number;
  readonly unit: 'ms' | 'kB' | 'cells';
  /** What the bare libraries need for the same work, measured in the same run. */
  readonly floor?: number;
  /** A figure without a budget is only for information. */
  readonly budget?: { readonly atMost: number } | { readonly timesFloor: number };
}

export const median = (values: readonly number[]): number =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

function limitOf({ budget, floor = Number.NaN }: Figure): number {
  if (!budget) return Number.POSITIVE_INFINITY;
  return 'atMost' in budget ? budget.atMost : budget.timesFloor * floor;
}

function limitText({ budget, unit }: Figure): string {
  if (!budget) return '';
  return `; budget ${'atMost' in budget ? `${budget.atMost} ${unit}` : `${budget.timesFloor} times the floor`}`;
}

/** Prints a figure with its floor and its budget. Answers whether it keeps to the budget. */
export function report(figure: Figure): boolean {
  const { name, value, unit, floor, budget } = figure;
  const isKept = value <= limitOf(figure);
  const times = budget && 'timesFloor' in budget && floor ? ` (${(value / floor).toFixed(2)} times)` : '';
  const beside = floor === undefined ? '' : `, floor ${floor.toFixed(1)} ${unit}${times}`;
  console.log(`${isKept ? '✓' : '✗'} ${name}: ${value.toFixed(1)} ${unit}${beside}${limitText(figure)}`);
  return isKept;
}
