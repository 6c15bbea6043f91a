import { useEffect, useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import { Logger } from '../../../base/log/Logger';
import { Text } from '../../../components/Text';
import { Fonts, Primary, useTheme } from '../../../components/theme';
import { VantorPicker } from '../../../components/VantorPicker';
import { VantorStyledContainer } from '../../../components/VantorStyledContainer';
import { ICON_SET_NAMES, type IconSet, loadIconSet } from './iconSets';
import { iconsViewerSlice } from './slice';

const logger = new Logger('VectorIconsViewer');

const OPTIONS = [
  { key: '', value: '', label: 'Select' },
  ...ICON_SET_NAMES.map((name) => ({ key: name, value: name, label: name })),
];

const layout = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  glyph: { width: 75, margin: 5, alignItems: 'center' },
  name: { flex: 1, textAlign: 'center', fontFamily: Fonts.Ondrea, fontSize: 15 },
});

/** The chosen font, or nothing while its code is loading. */
function useIconSet(name: string): IconSet | undefined {
  const [loaded, setLoaded] = useState<{ readonly name: string; readonly set?: IconSet }>({ name: '' });
  useEffect(() => {
    loadIconSet(name)
      .then((set) => setLoaded({ name, set }))
      .catch((error) => logger.error(error));
  }, [name]);
  return loaded.name === name ? loaded.set : undefined;
}

export default function VectorIconsViewer() {
  const dispatch = useAppDispatch();
  const { iconSet } = useSlice(iconsViewerSlice);
  const Icon = useIconSet(iconSet);
  const color = { color: useTheme() === 'Dark' ? Primary.TolvaneWhite : Primary.TolvaneBlack };
  const names = useMemo(() => Object.keys(Icon?.glyphMap ?? {}), [Icon]);
  useEffect(() => () => void dispatch(iconsViewerSlice.actions.CLEAR()), [dispatch]);
  return (
    <VantorStyledContainer>
      <View>
        <VantorPicker
          selectedValue={iconSet}
          onValueChange={(name) => dispatch(iconsViewerSlice.actions.SELECT_ICON_SET({ iconSet: String(name) }))}
        >
          {OPTIONS}
        </VantorPicker>
      </View>
      <FlatList
        data={names}
        keyExtractor={(name) => name}
        renderItem={({ item }) => (
          <View style={layout.row}>
            <View style={layout.glyph}>{Icon && <Icon name={item} size={60} style={color} />}</View>
            <Text style={[layout.name, color]}>{item}</Text>
          </View>
        )}
      />
    </VantorStyledContainer>
  );
}
