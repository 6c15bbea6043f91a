import { View } from 'react-native';
import { t } from '../../base/texts';
import { VantorIcon } from '../Icons';
import { getModalPickerStyles } from '../styles';
import { Text } from '../Text';
import { TouchableOpacityDebounce } from '../Touchables';
import { type ThemeName, withTheme } from '../theme';

export interface ModalPickerButtonProps {
  readonly theme: ThemeName;
  readonly buttonText?: string;
  readonly onPressButton?: () => void;
  readonly isInvalid?: boolean;
  readonly icon?: string;
  readonly contentDescription?: string;
}

/** Looks like a picker, but the caller opens the choices. */
export const ModalPickerButton = withTheme((props: ModalPickerButtonProps) => {
  const { theme, buttonText = '', onPressButton, isInvalid = false, icon, contentDescription } = props;
  const styles = getModalPickerStyles(theme);
  return (
    <View style={styles.pickerContainer}>
      <View style={[styles.inputSection, isInvalid && styles.inputSectionInvalid]}>
        <TouchableOpacityDebounce
          accessibilityLabel={[contentDescription, buttonText].filter(Boolean).join(', ') || t('Commons.Select')}
          onPress={onPressButton}
          style={styles.viewParentOfInputAndIcon}
        >
          <Text numberOfLines={1} style={[styles.textInput, styles.textInInput]}>
            {buttonText}
          </Text>
          <VantorIcon name={icon || 'search1'} size={17} style={styles.iconInInput} />
        </TouchableOpacityDebounce>
      </View>
    </View>
  );
});
