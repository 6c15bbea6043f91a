import { createElement, type RefObject, useEffect } from 'react';
import { View, type ViewProps } from 'react-native';

interface RowCellProps extends ViewProps {
  readonly ref: RefObject<View | null>;
}

const topOf = (row: Element) => Number.parseFloat((row as HTMLElement).style.top);

/** Puts the rows into the order in which they are seen. The one with the focus stays, as moving it would take that. */
function sort(rows: Element): void {
  if (!rows.isConnected) return;
  const sorted = [...rows.children].sort((one, other) => topOf(one) - topOf(other));
  if (sorted.every((row, index) => row === rows.children[index])) return;
  const focused = sorted.find((row) => row.contains(rows.ownerDocument.activeElement)) ?? null;
  const place = focused ? sorted.indexOf(focused) : sorted.length;
  for (const [index, row] of sorted.entries()) {
    if (index !== place) rows.insertBefore(row, index < place ? focused : null);
  }
}

const waiting = new WeakMap<Element, ReturnType<typeof setTimeout>>();

function sortWhenStill(rows: Element): void {
  clearTimeout(waiting.get(rows));
  waiting.set(rows, setTimeout(sort, 150, rows));
}

/**
 * Scrolling gives old rows new records and places, but leaves them where they first stood in the page, and that is the
 * order in which a browser's keyboard and screen readers go through them.
 */
export function RowCell(props: RowCellProps) {
  useEffect(() => {
    const rows = (props.ref.current as unknown as HTMLElement | null)?.parentElement;
    if (rows) sortWhenStill(rows);
  });
  return createElement(View, props);
}
