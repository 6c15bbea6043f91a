import type { ComponentProps } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getFormCheckboxStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { VantorCheckbox } from '../VantorCheckbox';

export type VantorFormCheckboxProps = Omit<ComponentProps<typeof VantorCheckbox>, 'theme'> & {
  readonly theme: ThemeName;
  readonly label: string;
};

// Brings the label to the height of the box.
const { level } = StyleSheet.create({ level: { marginTop: 10 } });

/** A form row with a box to check. */
export const VantorFormCheckbox = withTheme(({ theme, label, ...checkbox }: VantorFormCheckboxProps) => {
  const styles = getFormCheckboxStyles(theme);
  return (
    <View style={styles.grid}>
      <View style={styles.row}>
        <View style={styles.labelCell}>
          <Text style={[styles.label, level]}>{label}</Text>
        </View>
        <View style={[styles.inputCell, styles.checkboxSection]}>
          <VantorCheckbox contentDescription={label} {...checkbox} theme={theme} />
        </View>
      </View>
    </View>
  );
});
