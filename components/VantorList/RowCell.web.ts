import { createElement, type RefObject, useEffect, useLayoutEffect } from 'react';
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
 * A browser gives no size to a screen under another one. Rows measured there would all fit into their list, and the
 * engine would draw thousands: they keep the size that they last had.
 */
function rememberSize(row: HTMLElement): void {
  for (const side of ['clientWidth', 'clientHeight'] as const) {
    const measure = Object.getOwnPropertyDescriptor(Element.prototype, side)?.get;
    let last = 0;
    Object.defineProperty(row, side, {
      configurable: true,
      get: () => {
        last = measure?.call(row) || last;
        return last;
      },
    });
  }
}

/**
 * Scrolling gives old rows new records and places, but leaves them where they first stood in the page, and that is the
 * order in which a browser's keyboard and screen readers go through them.
 */
export function RowCell(props: RowCellProps) {
  const { ref } = props;
  useLayoutEffect(() => {
    if (ref.current) rememberSize(ref.current as unknown as HTMLElement);
  }, [ref]);
  useEffect(() => {
    const rows = (props.ref.current as unknown as HTMLElement | null)?.parentElement;
    if (rows) sortWhenStill(rows);
  });
  return createElement(View, props);
}
