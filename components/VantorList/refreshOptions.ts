import type { FlashListProps } from '@shopify/flash-list';
import type { ThemeName } from '../theme';

export interface RefreshOptions extends Pick<FlashListProps<unknown>, 'ListHeaderComponent'> {
  readonly theme: ThemeName;
  readonly refreshing: boolean;
  readonly onRefresh: () => void;
}

/** The properties with which the platform's list can be refreshed. */
export type RefreshProps = Pick<FlashListProps<unknown>, 'refreshControl' | 'ListHeaderComponent'>;
