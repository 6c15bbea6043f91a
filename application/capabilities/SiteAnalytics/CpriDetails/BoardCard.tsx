import { View } from 'react-native';
import { Text } from '../../../../components/Text';
import { useTheme } from '../../../../components/theme';
import { getCpriDetailsStyles } from './styles';

type Shown = string | number | null | undefined;

/** The unit at one end of a cable. */
export interface Board {
  readonly code: Shown;
  readonly mo: Shown;
  readonly port: Shown;
  readonly measured: readonly (readonly [label: string, value: Shown])[];
}

interface BoardCardProps {
  readonly board: Board;
  /** Tells the two ends apart. */
  readonly suffix: string;
}

export function BoardCard({ board: { code, mo, port, measured }, suffix }: BoardCardProps) {
  const styles = getCpriDetailsStyles(useTheme());
  return (
    <View style={styles.board}>
      <Text style={styles.boardTitle}>{`Board ${suffix}`}</Text>
      <View style={styles.card}>
        <Text style={styles.code}>{code}</Text>
        <Text style={styles.place}>{mo}</Text>
        <Text style={styles.place}>{port}</Text>
        {measured.map(([label, value]) => (
          <View key={label} style={styles.measured}>
            <Text style={styles.value}>{`${label}${suffix}`}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}
