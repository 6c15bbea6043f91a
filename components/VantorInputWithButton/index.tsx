import { StyleSheet, type TextInput, type TextInputProps, View } from 'react-native';
import { getInputWithButtonStyles } from '../styles';
import { FieldFrame } from '../TextInputs/FieldFrame';
import type { FieldStyle } from '../TextInputs/fieldProps';
import { TextField } from '../TextInputs/TextField';
import { type ThemeName, withTheme } from '../theme';
import { VantorFooterButton } from '../VantorFooterButton';

export interface ButtonContent {
  readonly text?: string;
  readonly onPress?: () => void;
  readonly isDisabled?: boolean;
}

export interface VantorInputWithButtonProps extends Omit<TextInputProps, 'style' | 'value' | 'editable'> {
  readonly theme: ThemeName;
  readonly inputValue?: string;
  readonly reff?: (field: TextInput | null) => void;
  readonly buttonContent?: ButtonContent;
  readonly style?: Pick<FieldStyle, 'input'>;
  readonly disable?: unknown;
  readonly editable?: unknown;
  readonly value?: unknown;
}

/** A field and a button side by side. Each fills half of the row. */
export const VantorInputWithButton = withTheme((props: VantorInputWithButtonProps) => {
  const {
    theme,
    inputValue,
    placeholder,
    reff,
    buttonContent = {},
    style,
    disable: _disable,
    editable: _editable,
    value: _value,
    ...others
  } = props;
  const styles = getInputWithButtonStyles(theme);
  return (
    <View style={styles.view}>
      <View style={[styles.buttonView, layout.field]}>
        <FieldFrame sectionStyle={styles.inputSection}>
          <TextField
            theme={theme}
            fieldRef={reff}
            value={inputValue}
            placeholder={placeholder}
            accessibilityLabel={placeholder}
            keyboardType="default"
            style={[styles.input, style?.input]}
            {...others}
          />
        </FieldFrame>
      </View>
      <View style={[styles.button, layout.button]}>
        <VantorFooterButton
          theme={theme}
          text={buttonContent.text ?? ''}
          disabled={Boolean(buttonContent.isDisabled)}
          action={buttonContent.onPress}
        />
      </View>
    </View>
  );
});

// Both have another height than the row, and are in its middle.
const layout = StyleSheet.create({
  field: { justifyContent: 'center' },
  // A footer button has a margin of 5 points. Move it over, so that it ends with the row.
  button: { flexDirection: 'row', alignItems: 'center', left: 5 },
});
