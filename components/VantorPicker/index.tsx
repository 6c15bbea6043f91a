import { useId, useState } from 'react';
import { Dimensions, type ModalProps, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { trackEvent } from '../../base/statistics';
import { t } from '../../base/texts';
import { ChoiceSheet } from '../ChoiceSheet';
import { VantorIcon } from '../Icons';
import { getModalPickerStyles } from '../styles';
import { Text } from '../Text';
import { inBrowsers } from '../Text/spoken';
import { type Messages, messageText } from '../TextInputs/messageText';
import { spokenVerdict } from '../TextInputs/verdict';
import { Touchable } from '../Touchables';
import { type ThemeName, withTheme } from '../theme';
import { type PickerOption, processSelectedLabel, SetNumberOfLettersToShow } from './labels';
import { OptionList } from './OptionList';
import { type BoxLabelProps, useBoxLabel } from './useBoxLabel';

export { NumberOfLettersToShow, type PickerOption } from './labels';

type PickerStyleName =
  'view' | 'pickerContainer' | 'pickerContainerDisabled' | 'inputDisabled' | 'inputSection' | 'style';
type PickerTextStyleName =
  'picker' | 'textInput' | 'textInInput' | 'textInInputDisabled' | 'iconInInput' | 'iconInInputDisabled';

export interface VantorPickerProps extends BoxLabelProps, Pick<ModalProps, 'supportedOrientations'> {
  readonly theme: ThemeName;
  // Declared as a method, so that a screen can use its own type of value.
  onValueChange?(value: unknown): void;
  readonly trackingCategory?: string;
  readonly name?: string;
  readonly valid?: boolean;
  readonly invalidText?: Messages;
  readonly disable?: boolean;
  readonly enabled?: boolean;
  /** The name for tests. Screen readers use it, too, when there is no `label`. */
  readonly contentDescription?: string;
  /** The name for screen readers. */
  readonly label?: string;
  readonly style?: Partial<Record<PickerStyleName, StyleProp<ViewStyle>>> &
    Partial<Record<PickerTextStyleName, StyleProp<TextStyle>>>;
  readonly scrollingNeed?: unknown;
  readonly items?: unknown;
}

function Picker(props: VantorPickerProps) {
  const { theme, children, valid = true, enabled = true, disable = !enabled, contentDescription, style = {} } = props;
  const spokenName = props.label || contentDescription;
  const styles = getModalPickerStyles(theme);

  const [MobileDimension] = useState(() => Dimensions.get('window').width);
  const { shownLabel, showChoice } = useBoxLabel(props);
  const [isOpen, setOpen] = useState(false);

  const choose = (option: PickerOption) => {
    setOpen(false);
    const { trackingCategory, name, onValueChange } = props;
    if (trackingCategory) {
      trackEvent({
        category: trackingCategory,
        action: name ? `Filter value selected: ${name}` : 'Filter value selected',
        label: option.label ?? undefined,
        value: option.index ?? children.indexOf(option),
      });
    }
    onValueChange?.(option.value);
    showChoice(option);
  };

  const isGrey = disable && !props.FindENodeB;
  const message = valid ? '' : messageText(props.invalidText);
  const messageId = useId();
  return (
    <View style={[styles.pickerContainer, style.pickerContainer, disable && style.pickerContainerDisabled]}>
      <View
        style={[
          styles.inputSection,
          style.inputSection,
          !valid && styles.inputSectionInvalid,
          style.view,
          disable && [styles.inputDisabled, style.inputDisabled],
        ]}
      >
        <Touchable
          disabled={disable}
          testID={contentDescription}
          accessibilityLabel={[spokenName, shownLabel].filter(Boolean).join(', ') || t('Commons.Select')}
          aria-expanded={isOpen}
          {...spokenVerdict({ isInvalid: !valid, message, messageId })}
          onPress={() => setOpen(true)}
          style={styles.viewParentOfInputAndIcon}
        >
          <Text
            numberOfLines={1}
            style={[
              styles.textInput,
              style.textInput,
              style.picker,
              styles.textInInput,
              style.textInInput,
              isGrey && style.textInInputDisabled,
            ]}
          >
            {processSelectedLabel(MobileDimension, shownLabel)}
          </Text>
          <VantorIcon
            name="chevron-down1"
            size={17}
            style={[styles.iconInInput, style.iconInInput, isGrey && [pale, style.iconInInputDisabled]]}
          />
        </Touchable>
      </View>
      {message !== '' && (
        <Text id={messageId} {...inBrowsers} style={styles.inputValidationText}>
          {message}
        </Text>
      )}
      {isOpen && (
        <ChoiceSheet
          label={spokenName || t('Commons.Select')}
          supportedOrientations={props.supportedOrientations}
          onClose={() => setOpen(false)}
        >
          <OptionList
            theme={theme}
            options={children}
            isChosen={({ label }) => shownLabel !== '' && label === shownLabel}
            onChoose={choose}
            onCancel={() => setOpen(false)}
          />
        </ChoiceSheet>
      )}
    </View>
  );
}

// For a disabled picker. In the Light theme only its background turns grey, which is easily missed.
const pale = { opacity: 0.3 };

/** Lets the user choose one value from a list. */
export const VantorPicker = Object.assign(withTheme(Picker), { SetNumberOfLettersToShow, processSelectedLabel });
