import { View } from 'react-native';
import { Text } from '../Text';
import type { ThemeName } from '../theme';
import { type Cell, inChunks, LINES } from './columns';
import { getListStyles } from './styles';

interface ListRowColumnsProps {
  readonly cells: readonly Cell[];
  readonly perRow: number;
  readonly theme: ThemeName;
  /** A value that has less room beside its header stands below it. */
  readonly leastWidth: number;
}

/** The values of a record: either lines with header and value, or a grid with the header above each value. */
export function ListRowColumns({ cells, perRow, theme, leastWidth }: ListRowColumnsProps) {
  const styles = getListStyles(theme);
  const value = ({ text, marked, markStyle }: Cell) => (
    <Text style={marked ? [styles.valueMarked, markStyle] : styles.value}>{text}</Text>
  );

  if (perRow === LINES) {
    return cells.map((cell) => (
      <View key={cell.path} style={styles.textRow}>
        {cell.header !== '' && <Text style={styles.header}>{`${cell.header}: `}</Text>}
        <View style={[styles.textValueView, { flexBasis: leastWidth }]}>{value(cell)}</View>
      </View>
    ));
  }
  return inChunks(cells, perRow).map((chunk) => (
    <View key={chunk[0]?.path} style={styles.itemGrid}>
      {chunk.map((cell) => (
        <View key={cell.path} style={{ width: `${Math.floor(100 / chunk.length)}%` }}>
          {cell.header !== '' && <Text style={styles.header}>{cell.header}</Text>}
          {value(cell)}
        </View>
      ))}
    </View>
  ));
}
