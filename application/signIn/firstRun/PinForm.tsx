import { useRef } from 'react';
import { type LayoutChangeEvent, type TextInput, View } from 'react-native';
import { useAppDispatch } from '../../../base/hooks';
import { t } from '../../../base/texts';
import { Text } from '../../../components/Text';
import type { ThemeName } from '../../../components/theme';
import { digitsOnlyValue, equalTo, required, valueMinLength } from '../../../components/Validators';
import { VantorSecureInput } from '../../../components/VantorSecureInput';
import { firstAppRunFormActions } from './actions';
import { CONTENT_DESCRIPTION, type FirstAppRunState, type PinName } from './slice';
import { getFirstAppRunViewStyles } from './styles';

const PIN_LENGTH = 4;

const validatorsFor = (otherPin: string) => [
  required,
  digitsOnlyValue,
  valueMinLength(PIN_LENGTH),
  equalTo(otherPin, 'FirstAppRun.PinRepeatError'),
];

interface PinFormProps {
  readonly theme: ThemeName;
  readonly inputs: FirstAppRunState['inputs'];
  readonly onLayout: (event: LayoutChangeEvent) => void;
}

/** The PIN, typed twice. Each field is checked against the other one, so a change speaks for both. */
export function PinForm({ theme, inputs, onLayout }: PinFormProps) {
  const dispatch = useAppDispatch();
  const repeated = useRef<TextInput>(null);
  const styles = getFirstAppRunViewStyles(theme);

  const check = (name: PinName, value: string, otherValue: string) => {
    const { updateInputValidationWithValidatorsList, updateInputValue } = firstAppRunFormActions;
    dispatch(updateInputValidationWithValidatorsList(name, value, validatorsFor(otherValue)));
    dispatch(updateInputValue(name, value));
  };
  const change = (name: PinName, other: PinName) => (value: string) => {
    check(name, value, inputs[other].value);
    check(other, inputs[other].value, value);
  };
  const field = (name: PinName, other: PinName) => ({
    theme,
    value: inputs[name].value,
    errorText: inputs[name].validationText ?? [],
    onChangeText: change(name, other),
    keyboardType: 'number-pad' as const,
  });

  return (
    <View onLayout={onLayout}>
      <View style={styles.texts}>
        <Text style={styles.message}>{t('FirstAppRun.SetPinMessage')}</Text>
        <Text style={styles.info}>{t('FirstAppRun.SetPinInfo')}</Text>
      </View>
      <VantorSecureInput
        {...field('pin1', 'pin2')}
        text={t('FirstAppRun.Pin')}
        contentDescription={CONTENT_DESCRIPTION.PIN1_INPUT}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => repeated.current?.focus()}
      />
      <VantorSecureInput
        {...field('pin2', 'pin1')}
        text={t('FirstAppRun.Pin2')}
        contentDescription={CONTENT_DESCRIPTION.PIN2_INPUT}
        reff={(input) => {
          repeated.current = input;
        }}
      />
    </View>
  );
}
