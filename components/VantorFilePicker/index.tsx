import { StyleSheet, View } from 'react-native';
import { t } from '../../base/texts';
import { VantorIcon } from '../Icons';
import { getFilePickerStyles } from '../styles';
import { Text } from '../Text';
import { Touchable } from '../Touchables';
import { type ThemeName, withTheme } from '../theme';
import { VantorButton } from '../VantorButton';

interface NamedFile {
  readonly name: string;
}

export interface VantorFilePickerProps {
  readonly theme: ThemeName;
  readonly label: string;
  readonly files?: readonly NamedFile[];
  readonly noSelectionText: string;
  readonly buttonText: string;
  readonly onButtonPress: () => void;
  // Declared as a method, so that a screen can use its own type of file.
  onItemDeletePress(file: NamedFile): void;
}

/** Lists the chosen files. The user can remove each one, and add more. */
export const VantorFilePicker = withTheme((props: VantorFilePickerProps) => {
  const { theme, label, files, noSelectionText, buttonText, onButtonPress } = props;
  const styles = getFilePickerStyles(theme);
  return (
    <View style={layout.area}>
      <Text style={styles.label}>{label}</Text>
      <View style={styles.list}>
        {files?.map((file) => (
          <View key={file.name} style={layout.row}>
            <Text style={[styles.text, layout.name]}>{file.name}</Text>
            <Touchable
              accessibilityLabel={`${t('Commons.Delete')}, ${file.name}`}
              onPress={() => props.onItemDeletePress(file)}
              style={layout.delete}
            >
              <VantorIcon name="trashcan" size={22} style={styles.iconColor} />
            </Touchable>
          </View>
        ))}
        {files?.length === 0 && (
          <View style={layout.row}>
            <Text style={styles.text}>{noSelectionText}</Text>
          </View>
        )}
      </View>
      <View style={layout.button}>
        <VantorButton theme={theme} text={buttonText} action={() => onButtonPress()} />
      </View>
    </View>
  );
});

const layout = StyleSheet.create({
  area: { paddingHorizontal: 10, paddingVertical: 5 },
  // Moves the button, which has a margin of its own, to the edge of the form's fields.
  button: { marginHorizontal: -5 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  delete: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
