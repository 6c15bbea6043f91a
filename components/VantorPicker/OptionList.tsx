import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { t } from '../../base/texts';
import { containing } from '../../base/utils/stringUtils';
import { getModalPickerStyles } from '../styles';
import { Text } from '../Text';
import { FieldFrame } from '../TextInputs/FieldFrame';
import { TextField } from '../TextInputs/TextField';
import { Touchable } from '../Touchables';
import { Fonts, type ThemeName } from '../theme';
import type { PickerOption } from './labels';

interface OptionListProps {
  readonly theme: ThemeName;
  readonly options: readonly PickerOption[];
  readonly isChosen: (option: PickerOption) => boolean;
  readonly onChoose: (option: PickerOption) => void;
  readonly onCancel: () => void;
}

/** The height of a row with one line, at the phone's text size. */
const rowHeight = (fontScale: number) => Math.max(48, 25 + 21 * fontScale);
const keyOf = ({ key }: PickerOption) => String(key);

/** The options, with a field to search them and a button to leave without choosing. */
export function OptionList({ theme, options, isChosen, onChoose, onCancel }: OptionListProps) {
  const styles = getModalPickerStyles(theme);
  const { fontScale } = useWindowDimensions();
  const [query, setQuery] = useState('');
  const [contentHeight, setContentHeight] = useState(0);
  const matches = containing(query);
  const found = options.filter(({ label }) => matches(label ?? ''));
  return (
    <>
      <View style={[styles.optionContainerStyle, layout.options]}>
        <FieldFrame sectionStyle={layout.search}>
          <TextField
            theme={theme}
            value={query}
            onChangeText={setQuery}
            placeholder={t('Commons.Search')}
            accessibilityLabel={t('Commons.Search')}
            autoCorrect={false}
            style={[styles.optionTextStyle, layout.searchText]}
          />
        </FieldFrame>
        {found.length === 0 ? (
          <View style={[styles.optionStyle, layout.last]}>
            <Text style={styles.optionTextStyle}>{t('Commons.NoResultWereFound')}</Text>
          </View>
        ) : (
          // As high as its rows, which may have several lines, but not higher than the window allows.
          <View style={{ flexBasis: Math.max(contentHeight, found.length * rowHeight(fontScale)), flexShrink: 1 }}>
            <FlashList
              data={found}
              keyExtractor={keyOf}
              keyboardShouldPersistTaps="handled"
              onContentSizeChange={(_, height) => setContentHeight(height)}
              renderItem={({ item }) => {
                const chosen = isChosen(item);
                return (
                  <Touchable
                    accessibilityState={{ selected: chosen }}
                    aria-current={chosen}
                    onPress={() => onChoose(item)}
                    style={styles.optionStyle}
                  >
                    <Text style={[styles.optionTextStyle, chosen && layout.chosen]}>{item.label}</Text>
                  </Touchable>
                );
              }}
            />
          </View>
        )}
      </View>
      <Touchable accessibilityLabel="Cancel Button" onPress={() => onCancel()} style={styles.cancelStyle}>
        <Text style={styles.cancelTextStyle}>{t('Commons.Cancel')}</Text>
      </Touchable>
    </>
  );
}

const layout = StyleSheet.create({
  options: { flexShrink: 1, overflow: 'hidden' },
  search: { minHeight: 48, borderBottomWidth: 1, borderColor: 'transparent' },
  searchText: { minHeight: 48, paddingHorizontal: 16, textAlign: 'left' },
  last: { borderBottomWidth: 0 },
  chosen: { fontFamily: Fonts.OndreaBold },
});
