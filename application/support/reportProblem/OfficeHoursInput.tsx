import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '../../../base/hooks';
import { FormRow } from '../../../components/FormRow';
import { Text } from '../../../components/Text';
import { Fonts, themedStyles, useTheme } from '../../../components/theme';
import { VantorPicker } from '../../../components/VantorPicker';
import { updateOfficeHours } from './ticketActions';

const HOURS = Array.from({ length: 24 }, (_, hour) => {
  const time = `${String(hour).padStart(2, '0')}:00`;
  return { key: time, value: time, label: time };
});

const getOfficeHoursStyles = themedStyles((colors) => ({
  dash: { fontFamily: Fonts.Ondrea, fontSize: 15, color: colors.text },
}));

const layout = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: 6 }, half: { flex: 1 } });

interface OfficeHoursInputProps {
  readonly label: string;
  /** Such as "08:00-16:00". */
  readonly value: string;
}

/** The hours in which support can call the user. */
export function OfficeHoursInput({ label, value }: OfficeHoursInputProps) {
  const dispatch = useAppDispatch();
  const theme = useTheme();
  const [from = '', to = ''] = value.split('-');
  const picker = (part: 'from' | 'to', time: string) => (
    <View style={layout.half}>
      <VantorPicker
        contentDescription={`${label} ${part}`}
        selectedValue={time}
        selectedLabel={time}
        onValueChange={(chosen) => dispatch(updateOfficeHours(String(chosen), part))}
      >
        {HOURS}
      </VantorPicker>
    </View>
  );
  return (
    <FormRow theme={theme} label={label}>
      <View style={layout.line}>
        {picker('from', from || '08:00')}
        <Text style={getOfficeHoursStyles(theme).dash}>-</Text>
        {picker('to', to || '16:00')}
      </View>
    </FormRow>
  );
}
