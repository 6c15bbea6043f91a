import { memo } from 'react';
import { View } from 'react-native';
import { VantorIcon } from '../../../../../components/Icons';
import { inColumns, onControls, Text } from '../../../../../components/Text';
import { Touchable } from '../../../../../components/Touchables';
import { useTheme } from '../../../../../components/theme';
import { explain } from '../../../../frame/navigation/explain';
import type { CellContent, Column } from './columns';
import { getTableStyles } from './styles';

type Width = number | `${number}%`;

/** Only columns in points grow with the text. */
const sizeIn = (width: Width) => (typeof width === 'number' ? onControls : inColumns);

const Cell = memo(({ width, text, icon, color, ground }: CellContent & { readonly width: Width }) => {
  const styles = getTableStyles(useTheme());
  return (
    <View style={[styles.cell, { width }, ground ? { backgroundColor: ground } : undefined]}>
      {icon ? (
        <Text role="img" aria-label={text}>
          <VantorIcon name={icon} size={22} style={{ color }} />
        </Text>
      ) : (
        <Text
          {...sizeIn(width)}
          style={[styles.text, ground ? styles.textOnGround : undefined, color ? { color } : undefined]}
        >
          {text}
        </Text>
      )}
    </View>
  );
});

function Title({ label, toast, width }: { readonly label: string; readonly toast?: string; readonly width: Width }) {
  const styles = getTableStyles(useTheme());
  const title = (
    <Text {...sizeIn(width)} style={[styles.title, toast ? styles.hint : undefined]}>
      {label}
    </Text>
  );
  if (!toast) return <View style={[styles.cell, { width }]}>{title}</View>;
  return (
    <Touchable style={[styles.cell, { width }]} onPress={() => explain(toast)}>
      {title}
    </Touchable>
  );
}

interface ColumnsProps<Row> {
  readonly columns: readonly Column<Row>[];
  /** The widths are percentages, not points. */
  readonly isFitted?: boolean;
}

const widthOf = ({ width }: { readonly width: number }, isFitted?: boolean): Width => (isFitted ? `${width}%` : width);

export const Titles = <Row,>({ columns, isFitted }: ColumnsProps<Row>) =>
  columns.map((column, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: columns keep their places.
    <Title key={index} label={column.label} toast={column.toast} width={widthOf(column, isFitted)} />
  ));

interface CellsProps<Row> extends ColumnsProps<Row> {
  readonly row: Row;
  readonly contentOf: (column: Column<Row>, row: Row) => CellContent;
}

export const Cells = <Row,>({ columns, isFitted, row, contentOf }: CellsProps<Row>) =>
  columns.map((column, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: columns keep their places.
    <Cell key={index} width={widthOf(column, isFitted)} {...contentOf(column, row)} />
  ));
