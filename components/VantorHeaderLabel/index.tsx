import { Text, View } from 'react-native';
import { getHeaderLabelStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { type LabelItem, shownText } from '../VantorLabelElement/item';

/** The line at the top of a details screen, which says what the screen is about. */
export const VantorHeaderLabel = withTheme(
  ({ theme, item }: { readonly theme: ThemeName; readonly item: LabelItem }) => {
    const styles = getHeaderLabelStyles(theme);
    return (
      <View style={styles.grid}>
        <View style={styles.row}>
          <View style={styles.column}>
            <Text style={[styles.labelName, { flexShrink: 1 }]} selectable>
              {`${item.label.toUpperCase()}: `}
              <Text style={styles.labelValue}>{shownText(item.value)}</Text>
            </Text>
          </View>
        </View>
      </View>
    );
  },
);
