import { useLayoutEffect, useRef, useState } from 'react';
import { type ColumnProps, cellsOf } from './columns';
import { ListRow, type RowActions, type RowFace } from './ListRow';

/** What a list does with the record of the row that was pressed. */
export interface RecordHandlers<Item> {
  onPress?(record: Item): void;
  onLongPress?(record: Item): void;
  onPressCheckbox?(record: Item): void;
  editAction?(record: Item): void;
  deleteAction?(record: Item): void;
  onSelectAllForSectionButtonPress?(record: Item): void;
}

interface RecordRowProps<Item extends object> {
  readonly record: Item;
  readonly columns: ColumnProps<Item>;
  readonly face: RowFace;
  /** The list's handlers of now. */
  readonly handlers: { readonly current: RecordHandlers<Item> };
  readonly withSections: boolean;
}

/**
 * One record in a list. This part runs whenever the record or the list's look changes and works out what the row
 * shows; the drawing below it runs only when that differs. Presses act on the record as it is now.
 */
export function RecordRow<Item extends object>({
  record,
  columns,
  face,
  handlers,
  withSections,
}: RecordRowProps<Item>) {
  const latest = useRef(record);
  useLayoutEffect(() => {
    latest.current = record;
  });
  const [actions] = useState<RowActions>(() => ({
    press: () => handlers.current.onPress?.(latest.current),
    longPress: () => handlers.current.onLongPress?.(latest.current),
    check: () => handlers.current.onPressCheckbox?.(latest.current),
    edit: () => handlers.current.editAction?.(latest.current),
    remove: () => handlers.current.deleteAction?.(latest.current),
    selectSection: () => handlers.current.onSelectAllForSectionButtonPress?.(latest.current),
  }));

  const { checked, parent } = record as { readonly checked?: unknown; readonly parent?: unknown };
  return (
    <ListRow
      {...face}
      cells={cellsOf(record, columns)}
      checked={Boolean(checked)}
      actions={actions}
      section={withSections ? (parent ? 'child' : 'head') : undefined}
    />
  );
}
