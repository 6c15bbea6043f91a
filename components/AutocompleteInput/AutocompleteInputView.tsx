import { FlashList } from '@shopify/flash-list';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, type TextInput, View } from 'react-native';
import { useAppDispatch, useSlice } from '../../base/hooks';
import { paramsOf, type Screen, type ScreenProps } from '../../base/navigation';
import { t } from '../../base/texts';
import { isFunction } from '../../base/utils/CallbackUtil';
import { Text } from '../Text';
import { FieldFrame } from '../TextInputs/FieldFrame';
import { TextField } from '../TextInputs/TextField';
import { Touchable } from '../Touchables';
import { useTheme } from '../theme';
import { fetchDataFromDb } from './actions';
import { autocompleteSlice, type SuggestionRow } from './slice';
import { getAutoCompleteInputStyles } from './styles';
import { suggestionsFor, textIn } from './suggestions';

/** What a screen passes as `autocompleteParams` when it opens this one. */
export interface AutocompleteParams {
  /** The query for the rows that the suggestions come from. */
  readonly SqlQuery: string;
  readonly Value?: string;
  /** Called at every change of the text. */
  readonly OnChangeText: (text: string) => void;
  /** The column that is searched and shown. */
  readonly SearchKeyColumn: string;
  readonly Placeholder: string;
  readonly PlaceholderDescription?: string;
}

const keyOf = ({ itemUniqueKey }: SuggestionRow) => String(itemUniqueKey);

/** A field that fills the screen and suggests values while the user types. */
const AutocompleteInputView: Screen = ({ navigation }: ScreenProps) => {
  const theme = useTheme();
  const styles = getAutoCompleteInputStyles(theme);
  const dispatch = useAppDispatch();
  const { dataSource } = useSlice(autocompleteSlice);
  const params: Partial<AutocompleteParams> = paramsOf<'AutocompleteInput'>(navigation).autocompleteParams ?? {};
  const {
    SqlQuery,
    Value = '',
    OnChangeText,
    SearchKeyColumn = '',
    Placeholder,
    PlaceholderDescription = 'No name',
  } = params;
  const [query, setQuery] = useState(Value);
  const field = useRef<TextInput>(null);

  // Only a screen of the app can pass a function. An address typed into a browser cannot, so its query is not run.
  const sql = isFunction(OnChangeText) ? SqlQuery : undefined;
  useEffect(() => {
    if (sql) void dispatch(fetchDataFromDb(sql));
  }, [dispatch, sql]);

  // The submit key also hides the keyboard, so this may be called twice. With the key, the second call changes nothing.
  const { key } = navigation.state;
  const leave = useCallback(() => navigation.goBack(key), [navigation, key]);
  useEffect(() => {
    const listener = Keyboard.addListener('keyboardDidHide', leave);
    return () => listener.remove();
  }, [leave]);

  const change = (text: string) => {
    setQuery(text);
    OnChangeText?.(text);
  };
  const take = (suggestion: string) => {
    change(suggestion);
    // A press on the suggestion may have taken the focus, without which the submit key would not close the screen.
    field.current?.focus();
  };
  const placeholder = Placeholder ? t(Placeholder, { defaultValue: PlaceholderDescription }) : PlaceholderDescription;
  return (
    <View style={styles.container}>
      <View style={styles.autocompleteContainer}>
        <FieldFrame sectionStyle={styles.inputContainer}>
          <TextField
            theme={theme}
            fieldRef={field}
            autoFocus
            autoCapitalize="none"
            autoCorrect={false}
            placeholder={placeholder}
            accessibilityLabel={placeholder}
            underlineColorAndroid="transparent"
            value={query}
            onChangeText={change}
            onSubmitEditing={leave}
            style={styles.autocomplete}
          />
        </FieldFrame>
        <FlashList
          data={suggestionsFor(dataSource, SearchKeyColumn, query)}
          keyExtractor={keyOf}
          // Otherwise the first press would only hide the keyboard, which closes the screen.
          keyboardShouldPersistTaps="always"
          automaticallyAdjustKeyboardInsets
          renderItem={({ item }) => (
            <Touchable onPress={() => take(textIn(item, SearchKeyColumn))} style={styles.item}>
              <Text style={styles.itemText}>{textIn(item, SearchKeyColumn)}</Text>
            </Touchable>
          )}
        />
      </View>
    </View>
  );
};

export default AutocompleteInputView;
