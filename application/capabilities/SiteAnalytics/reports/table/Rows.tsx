import { FlashList } from '@shopify/flash-list';
import { type ReactElement, useCallback } from 'react';
import { View } from 'react-native';
import { TouchableOpacityDebounce } from '../../../../../components/Touchables';
import { useTheme } from '../../../../../components/theme';
import { getTableStyles } from './styles';

interface RowsProps<Row> {
  readonly rows: readonly Row[];
  readonly draw: (row: Row) => ReactElement;
  readonly pressOf?: (row: Row) => (() => void) | undefined;
}

const keyOf = (_: unknown, index: number) => String(index);

/** The rows of a table. Only those near the visible ones are drawn, and every second one is shaded. */
export function Rows<Row>({ rows, draw, pressOf }: RowsProps<Row>) {
  const styles = getTableStyles(useTheme());
  const renderItem = useCallback(
    ({ item, index }: { readonly item: Row; readonly index: number }) => {
      const look = [styles.row, index % 2 === 1 && styles.evenRow];
      const press = pressOf?.(item);
      if (!press) return <View style={look}>{draw(item)}</View>;
      return (
        <TouchableOpacityDebounce style={look} onPress={press}>
          {draw(item)}
        </TouchableOpacityDebounce>
      );
    },
    [styles, draw, pressOf],
  );
  return <FlashList tabIndex={0} data={rows} renderItem={renderItem} keyExtractor={keyOf} bounces={false} />;
}
