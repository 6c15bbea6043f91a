import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';

type Button = ReactElement<{ readonly row?: number }>;

export interface ButtonRows {
  /** The number of rows, including empty ones. */
  readonly count: number;
  readonly rows: readonly { readonly row: number; readonly buttons: readonly Button[] }[];
}

/** Groups the buttons by their `row`. Nothing when a button has none. */
export function buttonRows(children: ReactNode): ButtonRows | undefined {
  if (!Array.isArray(children)) return undefined;
  const buttons = Children.toArray(children).filter((child): child is Button => isValidElement(child));
  if (buttons.some(({ props }) => props.row === undefined)) return undefined;
  const rowOf = ({ props }: Button) => props.row ?? 0;
  const numbers = [...new Set(buttons.map(rowOf))].sort((one, other) => one - other);
  return {
    count: Math.max(-1, ...numbers) + 1,
    rows: numbers.map((row) => ({ row, buttons: buttons.filter((button) => rowOf(button) === row) })),
  };
}
