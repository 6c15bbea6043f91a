import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../base/texts';
import { calendar } from '../../device/calendar';
import { ChoiceSheet } from '../ChoiceSheet';
import { getResetPasswordModalStyles } from '../ModalWindow/styles';
import { Text } from '../Text';
import { Touchable } from '../Touchables';
import { type ThemeName, withTheme } from '../theme';

export interface DatePickerProps {
  readonly theme: ThemeName;
  /** Tells screen readers what the date is for. */
  readonly label: string;
  /** Called with the start of the chosen day, on the phone's clock. */
  readonly onChoose: (day: Date) => void;
  readonly onDismiss: () => void;
}

const beginningOf = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate());

/** A calendar over the screen. It opens on today. */
export const DatePicker = withTheme(({ theme, label, onChoose, onDismiss }: DatePickerProps) => {
  const [day, setDay] = useState(() => new Date());
  const choose = (chosen: Date) => onChoose(beginningOf(chosen));
  const { Calendar, bringsWindow } = calendar;
  const shown = (
    <Calendar day={day} theme={theme} label={label} onChoose={bringsWindow ? choose : setDay} onDismiss={onDismiss} />
  );
  if (bringsWindow) return shown;

  const styles = getResetPasswordModalStyles(theme);
  return (
    <ChoiceSheet label={label} onClose={onDismiss}>
      <View style={styles.modalView}>
        {shown}
        <View style={styles.modalFooter}>
          <Touchable onPress={() => choose(day)} style={[styles.defaultButton, layout.button]}>
            <Text style={styles.defaultTextColor}>{t('Commons.Select')}</Text>
          </Touchable>
          <Touchable onPress={onDismiss} style={[styles.defaultButton, styles.defaultTransparentButton, layout.button]}>
            <Text style={[styles.defaultTextColor, styles.defaultTransparentButtonText]}>{t('Commons.Cancel')}</Text>
          </Touchable>
        </View>
      </View>
    </ChoiceSheet>
  );
});

const layout = StyleSheet.create({ button: { flexGrow: 1 } });
