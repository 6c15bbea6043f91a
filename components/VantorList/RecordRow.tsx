import { useLayoutEffect, useRef, useState } from 'react';
import { type ColumnProps, cellsOf } from './columns';
import { ListRow, type RowActions, type RowFace } from './ListRow';

/** Called with the record of the pressed row. */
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
  /** The list's newest handlers. */
  readonly handlers: { readonly current: RecordHandlers<Item> };
  readonly withSections: boolean;
}

/**
 * One record of a list. This runs whenever the record or the look of the list changes, and works out what the row
 * shows. The row itself is only drawn again when that is different. A press acts on the current record.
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
