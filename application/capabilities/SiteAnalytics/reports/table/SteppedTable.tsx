import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { useTheme } from '../../../../../components/theme';
import { Cells, Titles } from './cells';
import { plainCellOf } from './columns';
import { Rows } from './Rows';
import { ScrollButton } from './ScrollButton';
import { stepLeft, stepRight } from './steps';
import { getTableStyles } from './styles';
import type { TableProps } from './WholeTable';

/**
 * A table whose first column stays while buttons move the others. One value moves all rows, so that a step need not
 * draw them again.
 */
export function SteppedTable<Row>({ columns, rows, pressOf }: TableProps<Row>) {
  const styles = getTableStyles(useTheme());
  const fixed = columns.slice(0, 1);
  const moved = columns.slice(1);
  const shift = useRef(new Animated.Value(0)).current;
  const [offset, setOffset] = useState(0);
  const [visible, setVisible] = useState(0);
  const limit = Math.max(0, moved.reduce((sum, { width }) => sum + width, 0) - visible);
  const move = (next: number) => {
    setOffset(next);
    shift.setValue(-next);
  };
  // Another audit may have fewer columns, and a turned phone has room for more of them.
  useLayoutEffect(() => {
    if (offset > limit) move(limit);
  });

  const draw = useCallback(
    (row: Row) => (
      <>
        <View style={styles.fixed}>
          <Cells columns={columns.slice(0, 1)} row={row} contentOf={plainCellOf} />
        </View>
        <View style={styles.window}>
          <Animated.View style={[styles.strip, { transform: [{ translateX: shift }] }]}>
            <Cells columns={columns.slice(1)} row={row} contentOf={plainCellOf} />
          </Animated.View>
        </View>
      </>
    ),
    [columns, shift, styles],
  );
  return (
    <View style={styles.table}>
      <View style={styles.titles}>
        <Titles columns={fixed} />
        <View style={styles.window} onLayout={({ nativeEvent }) => setVisible(nativeEvent.layout.width)}>
          <Animated.View style={[styles.strip, { transform: [{ translateX: shift }] }]}>
            <Titles columns={moved} />
          </Animated.View>
          {offset > 0 && <ScrollButton side="left" onPress={() => move(stepLeft(offset))} />}
          {offset < limit && <ScrollButton side="right" onPress={() => move(stepRight(offset, limit))} />}
        </View>
      </View>
      <Rows rows={rows} draw={draw} pressOf={pressOf} />
    </View>
  );
}
