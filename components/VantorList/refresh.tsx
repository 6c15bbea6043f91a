import { RefreshControl } from 'react-native';
import { CommonColors, forEachTheme } from '../theme';
import type { RefreshOptions, RefreshProps } from './refreshOptions';

const getLook = forEachTheme(({ text, secondaryBackground }) => ({
  tintColor: text,
  colors: [CommonColors.buttonPrimary],
  progressBackgroundColor: secondaryBackground,
}));

/** Pulling the list down refreshes it. */
export const refreshProps = ({ theme, refreshing, onRefresh, ListHeaderComponent }: RefreshOptions): RefreshProps => ({
  ListHeaderComponent,
  refreshControl: <RefreshControl refreshing={refreshing} onRefresh={onRefresh} {...getLook(theme)} />,
});
