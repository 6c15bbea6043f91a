import { useRef } from 'react';
import { type LayoutChangeEvent, type TextInput, View } from 'react-native';
import { useAppDispatch } from '../../../base/hooks';
import { t } from '../../../base/texts';
import { Text } from '../../../components/Text';
import type { ThemeName } from '../../../components/theme';
import { VantorSecureInput } from '../../../components/VantorSecureInput';
import { checkPins } from './checkPins';
import { CONTENT_DESCRIPTION, type FirstAppRunState, type PinName } from './slice';
import { getFirstAppRunViewStyles } from './styles';

interface PinFormProps {
  readonly theme: ThemeName;
  readonly inputs: FirstAppRunState['inputs'];
  readonly onLayout: (event: LayoutChangeEvent) => void;
  readonly onSubmit: () => void;
}

/** The PIN, typed twice. */
export function PinForm({ theme, inputs, onLayout, onSubmit }: PinFormProps) {
  const dispatch = useAppDispatch();
  const repeated = useRef<TextInput>(null);
  const styles = getFirstAppRunViewStyles(theme);

  const change = (name: PinName) => (value: string) =>
    dispatch(checkPins({ pin1: inputs.pin1.value, pin2: inputs.pin2.value, [name]: value }));
  const field = (name: PinName) => ({
    theme,
    size: 'Large' as const,
    areaStyles: styles.field,
    value: inputs[name].value,
    errorText: inputs[name].validationText ?? [],
    onChangeText: change(name),
    keyboardType: 'number-pad' as const,
  });

  return (
    <View onLayout={onLayout}>
      <View style={styles.texts}>
        <Text style={styles.message}>{t('FirstAppRun.SetPinMessage')}</Text>
        <Text style={styles.info}>{t('FirstAppRun.SetPinInfo')}</Text>
      </View>
      <VantorSecureInput
        {...field('pin1')}
        text={t('FirstAppRun.Pin')}
        contentDescription={CONTENT_DESCRIPTION.PIN1_INPUT}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => repeated.current?.focus()}
      />
      <VantorSecureInput
        {...field('pin2')}
        text={t('FirstAppRun.Pin2')}
        contentDescription={CONTENT_DESCRIPTION.PIN2_INPUT}
        onSubmitEditing={onSubmit}
        reff={(input) => {
          repeated.current = input;
        }}
      />
    </View>
  );
}
