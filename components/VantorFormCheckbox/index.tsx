import type { ComponentProps } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useStacked } from '../FormRow/useStacked';
import { getFormCheckboxStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { VantorCheckbox } from '../VantorCheckbox';

export type VantorFormCheckboxProps = Omit<ComponentProps<typeof VantorCheckbox>, 'theme' | 'contentDescription'> & {
  readonly theme: ThemeName;
  readonly contentDescription?: string;
  readonly label: string;
};

const layout = StyleSheet.create({
  // Puts the label level with the box.
  level: { marginTop: 10 },
  // Moves the box, which is in the middle of its pressable area, to the edge of the other rows' fields.
  edge: { marginLeft: -11 },
});

export const VantorFormCheckbox = withTheme(({ theme, label, ...checkbox }: VantorFormCheckboxProps) => {
  const styles = getFormCheckboxStyles(theme);
  const stacked = useStacked();
  return (
    <View style={styles.grid}>
      <View style={[styles.row, stacked.row]}>
        <View style={[styles.labelCell, stacked.cell]}>
          <Text style={[styles.label, layout.level]}>{label}</Text>
        </View>
        <View style={[styles.inputCell, styles.checkboxSection, stacked.cell]}>
          <VantorCheckbox contentDescription={label} areaStyle={layout.edge} {...checkbox} theme={theme} />
        </View>
      </View>
    </View>
  );
});
