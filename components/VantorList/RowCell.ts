import type { FlashListProps } from '@shopify/flash-list';

/** On phones, screen readers go by the position of the rows. */
export const RowCell: FlashListProps<unknown>['CellRendererComponent'] = undefined;
