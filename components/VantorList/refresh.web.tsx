import { type ComponentType, isValidElement } from 'react';
import { ActivityIndicator } from 'react-native';
import { t } from '../../base/texts';
import { VantorIcon } from '../Icons';
import { Text } from '../Text';
import { Touchable } from '../Touchables';
import type { RefreshOptions, RefreshProps } from './refreshOptions';
import { getListStyles } from './styles';

/** Lists cannot be pulled down in a browser, so there is a button above the first row. */
export const refreshProps = ({ theme, refreshing, onRefresh, ListHeaderComponent }: RefreshOptions): RefreshProps => {
  const styles = getListStyles(theme);
  const Header = ListHeaderComponent as ComponentType | undefined;
  return {
    ListHeaderComponent: (
      <>
        <Touchable disabled={refreshing} aria-busy={refreshing} onPress={() => onRefresh()} style={styles.refresh}>
          {refreshing ? (
            <ActivityIndicator size={16} color={styles.refreshText.color} />
          ) : (
            <VantorIcon name="reload1" size={16} style={styles.refreshText} />
          )}
          <Text style={styles.refreshText}>{t('Commons.Refresh')}</Text>
        </Touchable>
        {isValidElement(ListHeaderComponent) ? ListHeaderComponent : Header && <Header />}
      </>
    ),
  };
};
