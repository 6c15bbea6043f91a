import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useStacked } from '../FormRow/useStacked';
import { getLabelStyles } from '../styles';
import type { ThemeName } from '../theme';

interface LabelRowProps {
  readonly theme: ThemeName;
  readonly label: string;
  /** The value. */
  readonly children: ReactNode;
}

/** One line of a details screen, with a name and its value. */
export function LabelRow({ theme, label, children }: LabelRowProps) {
  const styles = getLabelStyles(theme);
  const stacked = useStacked();
  return (
    <View style={[styles.row, stacked.row]}>
      <View style={[styles.colName, stacked.cell]}>
        <Text style={styles.labelName}>{label}</Text>
      </View>
      <View style={[styles.colValue, stacked.cell]}>{children}</View>
    </View>
  );
}
