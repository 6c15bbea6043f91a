import { useDeferredValue, useMemo } from 'react';
import { View } from 'react-native';
import { t } from '../../base/texts';
import { Text } from '../Text';
import { useSpoken } from '../Text/spoken';
import { type ThemeName, useTheme } from '../theme';
import { type ButtonContent, VantorInputWithButton } from '../VantorInputWithButton';
import { VantorInputWithIcon } from '../VantorInputWithIcon';
import { RecordList, type VantorListProps } from '../VantorList/RecordList';
import { VantorStyledContainer } from '../VantorStyledContainer';
import { getListWithSearchStyles } from './styles';

export interface VantorListWithSearchProps<Item extends object> extends VantorListProps<Item> {
  readonly propertiesArray: readonly string[];
  readonly onChangeSearchText?: (text: string) => void;
  readonly searchPlaceholder?: string;
  /** The text in the field, if the screen keeps it. */
  readonly searchTextValue?: string;
  readonly foundRecordsText?: string;
  readonly loading?: boolean | number;
  /** Adds a button beside the field. */
  readonly InputWithButton?: boolean;
  readonly buttonContent?: ButtonContent;
}

interface SearchedListProps<Item extends object> extends VantorListWithSearchProps<Item> {
  readonly withSections: boolean;
}

/** The records that were found, and their number. */
function Found<Item extends object>({
  foundRecordsText,
  loading = false,
  theme,
  ...list
}: SearchedListProps<Item> & { readonly theme: ThemeName }) {
  const styles = getListWithSearchStyles(theme);
  const spoken = useSpoken(foundRecordsText);
  return (
    <>
      {Boolean(foundRecordsText) && (
        <View {...spoken} style={styles.resultsInfo}>
          <Text style={styles.resultsInfoText}>{foundRecordsText}</Text>
        </View>
      )}
      {list.data.length > 0 || list.ListEmptyComponent ? (
        <View style={styles.list}>
          <RecordList contentContainerStyle={styles.listContent} {...list} theme={theme} />
        </View>
      ) : (
        !loading && (
          <View style={styles.noResultsInfo}>
            <Text style={styles.noResultsInfoText}>{t('Commons.NoResultWereFound')}</Text>
          </View>
        )
      )}
    </>
  );
}

/** A search field above a list. It says when nothing was found. The screen does the searching. */
export function SearchedList<Item extends object>({
  onChangeSearchText,
  searchPlaceholder,
  searchTextValue,
  InputWithButton = false,
  buttonContent,
  theme: givenTheme,
  ...list
}: SearchedListProps<Item>) {
  const theme = useTheme(givenTheme);
  const styles = getListWithSearchStyles(theme);
  // Show each letter at once. The list follows later, and is interrupted by the next letter.
  const listed = useDeferredValue(list);
  const found = useMemo(() => <Found {...listed} theme={theme} />, [listed, theme]);
  return (
    <VantorStyledContainer theme={theme} style={styles.screen}>
      <View style={styles.search}>
        {InputWithButton ? (
          <VantorInputWithButton
            theme={theme}
            inputValue={searchTextValue}
            onChangeText={onChangeSearchText}
            placeholder={searchPlaceholder}
            buttonContent={buttonContent}
          />
        ) : (
          <VantorInputWithIcon
            theme={theme}
            value={searchTextValue}
            onChangeText={onChangeSearchText}
            placeholder={searchPlaceholder}
            autoCorrect={false}
          />
        )}
      </View>
      {found}
    </VantorStyledContainer>
  );
}
