import type { FlashListProps } from '@shopify/flash-list';
import type { ThemeName } from '../theme';

export interface RefreshOptions extends Pick<FlashListProps<unknown>, 'ListHeaderComponent'> {
  readonly theme: ThemeName;
  readonly refreshing: boolean;
  readonly onRefresh: () => void;
}

/** What the platform's list needs so that the user can refresh it. */
export type RefreshProps = Pick<FlashListProps<unknown>, 'refreshControl' | 'ListHeaderComponent'>;
