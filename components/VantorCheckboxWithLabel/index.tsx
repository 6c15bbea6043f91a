import { Pressable, View } from 'react-native';
import { getCheckboxStyles, getInputWithIconStyles } from '../styles';
import { Text } from '../Text';
import { useSpoken } from '../Text/spoken';
import { pressedBySpace } from '../TextInputs/keyboard';
import { type Messages, messageText } from '../TextInputs/messageText';
import { type ThemeName, withTheme } from '../theme';
import { CheckMark } from '../VantorCheckbox/CheckMark';

export interface VantorCheckboxWithLabelProps {
  readonly theme: ThemeName;
  readonly label: string;
  readonly checked?: boolean;
  readonly onPress?: () => void;
  readonly errorText?: Messages;
}

/** A checkbox with a label, and a message below. A press anywhere on it counts. */
export const VantorCheckboxWithLabel = withTheme(
  ({ theme, label, checked = false, onPress, errorText = '' }: VantorCheckboxWithLabelProps) => {
    const styles = getCheckboxStyles(theme);
    const message = messageText(errorText);
    const spoken = useSpoken(message);
    return (
      <Pressable
        role="checkbox"
        aria-checked={checked}
        aria-label={label}
        accessibilityHint={message}
        onPress={() => onPress?.()}
        {...pressedBySpace(onPress)}
        style={styles.container}
      >
        <View style={styles.checkboxContainer}>
          <CheckMark theme={theme} checked={checked} />
          <View style={styles.labelContainer}>
            <Text style={styles.labelText}>{label}</Text>
          </View>
        </View>
        <View style={styles.checkboxContainer} {...spoken}>
          {message !== '' && <Text style={getInputWithIconStyles(theme).inputValidationText}>{message}</Text>}
        </View>
      </Pressable>
    );
  },
);
