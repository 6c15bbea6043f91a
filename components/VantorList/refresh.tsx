import { RefreshControl } from 'react-native';
import { Colors, CommonColors } from '../theme';
import type { RefreshOptions, RefreshProps } from './refreshOptions';

/** Pulling the list down refreshes it. */
export const refreshProps = ({ theme, refreshing, onRefresh, ListHeaderComponent }: RefreshOptions): RefreshProps => {
  const colors = theme === 'Dark' ? Colors.dark : Colors.light;
  return {
    ListHeaderComponent,
    refreshControl: (
      <RefreshControl
        refreshing={refreshing}
        onRefresh={onRefresh}
        tintColor={colors.text}
        colors={[CommonColors.buttonPrimary]}
        progressBackgroundColor={colors.secondaryBackground}
      />
    ),
  };
};
