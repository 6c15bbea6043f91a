import { StyleSheet, View } from 'react-native';
import { ActionBoxStyles } from '../styles';
import { Colors } from '../theme';
import { VantorStyledContent } from '../VantorStyledContent';
import { ActionBoxButton, type BoxAction } from './ActionBoxButton';

export type { BoxAction } from './ActionBoxButton';

const styles = StyleSheet.create({
  box: {
    flexGrow: 0,
    flexShrink: 0,
    flexBasis: 'auto',
    minHeight: 50,
    // The icons are light in both themes.
    backgroundColor: ActionBoxStyles.listElement.backgroundColor,
    borderBottomWidth: 1,
    borderBottomColor: Colors.dark.border,
  },
  inner: { flexGrow: 1 },
  row: { flexGrow: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', justifyContent: 'flex-end' },
});

/** A row of actions at the top of a screen. */
export const VantorActionBox = ({ actions }: { readonly actions: readonly BoxAction[] }) =>
  actions.length > 0 && (
    <VantorStyledContent style={styles.box} contentContainerStyle={styles.inner}>
      <View style={styles.row}>
        {actions.map((action) => (
          <ActionBoxButton key={action.title} {...action} />
        ))}
      </View>
    </VantorStyledContent>
  );
