import DateTimePicker, { type DateTimePickerChangeEvent } from '@react-native-community/datetimepicker';
import { useCallback, useEffect, useRef } from 'react';
import { Platform } from 'react-native';
import type { CalendarFacility, CalendarProps } from './contract';

const bringsWindow = Platform.OS === 'android';

function Calendar({ day, theme, label, onChoose, onDismiss }: CalendarProps) {
  // With a new handler Android would open the window again.
  const latest = useRef({ onChoose, onDismiss });
  useEffect(() => {
    latest.current = { onChoose, onDismiss };
  });
  const choose = useCallback((_event: DateTimePickerChangeEvent, chosen: Date) => latest.current.onChoose(chosen), []);
  const dismiss = useCallback(() => latest.current.onDismiss(), []);
  return (
    <DateTimePicker
      mode="date"
      display={bringsWindow ? 'default' : 'inline'}
      themeVariant={theme === 'Dark' ? 'dark' : 'light'}
      accessibilityLabel={label}
      value={day}
      onValueChange={choose}
      // An iPhone's calendar also tells of each end of an editing, and lies in a window with buttons of its own.
      onDismiss={bringsWindow ? dismiss : undefined}
    />
  );
}

export const calendar: CalendarFacility = { Calendar, bringsWindow };
