import { createElement, type RefObject, useEffect, useLayoutEffect } from 'react';
import { View, type ViewProps } from 'react-native';

interface RowCellProps extends ViewProps {
  readonly ref: RefObject<View | null>;
}

const topOf = (row: Element) => Number.parseFloat((row as HTMLElement).style.top);

/** Sorts the rows as they appear on the screen. The row with the focus is not moved, since it would lose the focus. */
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
 * A screen below another one has no size in a browser. With rows of that size the engine would draw thousands, as all
 * would fit. So rows keep the last size that they had.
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
 * When the list scrolls, the engine puts new records into old rows and moves these. But their order in the page stays,
 * and browsers use that order for the keyboard and for screen readers.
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
