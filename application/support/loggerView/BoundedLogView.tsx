import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchables';
import { Colors, Fonts, type ThemeName, themedStyles, useTheme } from '../../../components/theme';
import type { DeviceLogRow } from '../../data/deviceLog';

const getLogRowStyles = themedStyles((colors) => ({
  row: {
    minHeight: 44,
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderLeftWidth: 4,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.border,
  },
  head: { fontFamily: Fonts.OndreaBold, fontSize: 12, color: colors.text },
  message: { fontFamily: Fonts.Ondrea, fontSize: 13, lineHeight: 18, color: colors.text },
}));

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** "HH:mm:ss" on the phone's clock. */
function timeOf(timeStamp: string): string {
  const time = new Date(timeStamp);
  return [time.getHours(), time.getMinutes(), time.getSeconds()].map(twoDigits).join(':');
}

interface LogRowProps {
  readonly theme: ThemeName;
  readonly row: DeviceLogRow;
}

function LogRow({ theme, row }: LogRowProps) {
  const styles = getLogRowStyles(theme);
  const [isOpen, setOpen] = useState(false);
  // The log's own colour for these rows is white, which only shows on a dark background.
  const mark = row.level === 'log' ? Colors[theme === 'Dark' ? 'dark' : 'light'].border : row.color;
  return (
    <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={[styles.row, { borderLeftColor: mark }]}>
      <Text style={styles.head}>{`${timeOf(row.timeStamp)}  ${row.level}`}</Text>
      <Text numberOfLines={isOpen ? undefined : 2} style={styles.message}>
        {row.message}
      </Text>
    </Touchable>
  );
}

const keyOf = ({ id }: DeviceLogRow) => id;

/** Rows of the device log. Each one opens on its own, so that the user can compare two. */
export function BoundedLogView({ rows }: { readonly rows: readonly DeviceLogRow[] }) {
  const theme = useTheme();
  return (
    <FlatList
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item }) => <LogRow theme={theme} row={item} />}
      initialNumToRender={15}
      windowSize={5}
    />
  );
}
