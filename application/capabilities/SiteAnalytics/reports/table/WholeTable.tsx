import { useCallback } from 'react';
import { View } from 'react-native';
import { useTheme } from '../../../../../components/theme';
import { Cells, Titles } from './cells';
import { type Column, cellOf } from './columns';
import { Rows } from './Rows';
import { SidewaysScroll } from './SidewaysScroll';
import { getTableStyles } from './styles';

export interface TableProps<Row> {
  readonly columns: readonly Column<Row>[];
  readonly rows: readonly Row[];
  /** What a press on a row does, if anything. */
  readonly pressOf?: (row: Row) => (() => void) | undefined;
}

interface WholeTableProps<Row> extends TableProps<Row> {
  /** The columns share the screen's width. Without this, the user moves the table sideways with a finger. */
  readonly isFitted?: boolean;
}

/** A table that moves as one piece. */
export function WholeTable<Row>({ columns, rows, pressOf, isFitted }: WholeTableProps<Row>) {
  const styles = getTableStyles(useTheme());
  const draw = useCallback(
    (row: Row) => <Cells columns={columns} row={row} contentOf={cellOf} isFitted={isFitted} />,
    [columns, isFitted],
  );
  const table = (
    <>
      <View style={styles.titles}>
        <Titles columns={columns} isFitted={isFitted} />
      </View>
      <Rows rows={rows} draw={draw} pressOf={pressOf} />
    </>
  );
  if (isFitted) return <View style={styles.table}>{table}</View>;
  const width = columns.reduce((sum, column) => sum + column.width, 0);
  return <SidewaysScroll width={width}>{table}</SidewaysScroll>;
}
