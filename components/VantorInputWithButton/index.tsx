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

/** A field with a button beside it, each in half of the row. */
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

// Both differ from the row in height and stand in its middle.
const layout = StyleSheet.create({
  field: { justifyContent: 'center' },
  // A footer button keeps 5 points free around itself, here also at the end of the row.
  button: { flexDirection: 'row', alignItems: 'center', left: 5 },
});
