import { StyleSheet, Text, View } from 'react-native';
import glyphMap from '../../fonts/VantorIconSet.glyphs.json';
import { VantorIcon } from '../../Icons';
import { Colors, Fonts, useTheme } from '../../theme';
import { VantorStyledContent } from '../../VantorStyledContent';

const styles = StyleSheet.create({
  table: { flexDirection: 'row', flexWrap: 'wrap', padding: 8 },
  cell: { width: '25%', alignItems: 'center', paddingVertical: 8 },
  name: { fontFamily: Fonts.Ondrea, fontSize: 11, textAlign: 'center' },
});

const names = glyphMap.icons.map(({ properties }) => properties.name);

export function Icons() {
  const color = { color: Colors[useTheme() === 'Dark' ? 'dark' : 'light'].text };
  return (
    <VantorStyledContent contentContainerStyle={styles.table}>
      {[...names, 'ios-alarm', 'bug'].map((name) => (
        <View key={name} style={styles.cell}>
          <VantorIcon name={name} size={28} style={color} />
          <Text style={[styles.name, color]}>{name}</Text>
        </View>
      ))}
    </VantorStyledContent>
  );
}
