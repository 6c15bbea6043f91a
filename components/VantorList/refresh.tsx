import { RefreshControl } from 'react-native';
import { CommonColors, forEachTheme } from '../theme';
import type { RefreshOptions, RefreshProps } from './refreshOptions';

const getLook = forEachTheme(({ text, secondaryBackground }) => ({
  tintColor: text,
  colors: [CommonColors.buttonPrimary],
  progressBackgroundColor: secondaryBackground,
}));

/** The user refreshes the list by pulling it down. */
export const refreshProps = ({ theme, refreshing, onRefresh, ListHeaderComponent }: RefreshOptions): RefreshProps => ({
  ListHeaderComponent,
  refreshControl: <RefreshControl refreshing={refreshing} onRefresh={onRefresh} {...getLook(theme)} />,
});
