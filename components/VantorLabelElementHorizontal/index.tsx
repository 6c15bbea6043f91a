import { StyleSheet, Text, View } from 'react-native';
import { getLabelStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { type LabelItem, shownText } from '../VantorLabelElement/item';

const layout = StyleSheet.create({
  label: { marginTop: 5, marginLeft: 10, marginRight: 10 },
  value: { marginTop: 2, marginBottom: 5, marginLeft: 20, marginRight: 10 },
});

/** A name with its value below. */
export const VantorLabelElementHorizontal = withTheme(
  ({ theme, item }: { readonly theme: ThemeName; readonly item: LabelItem }) => {
    const styles = getLabelStyles(theme);
    return (
      <View>
        <Text style={[styles.labelName, layout.label]}>{item.label}</Text>
        <Text selectable style={[styles.labelValue, layout.value]}>
          {item.value ? shownText(item.value) : '-'}
        </Text>
      </View>
    );
  },
);
