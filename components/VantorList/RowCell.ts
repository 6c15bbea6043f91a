import type { FlashListProps } from '@shopify/flash-list';

/** Phones read a list by where its rows stand. */
export const RowCell: FlashListProps<unknown>['CellRendererComponent'] = undefined;
