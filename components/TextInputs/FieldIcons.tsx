import type { StyleProp, TextStyle } from 'react-native';
import { t } from '../../base/texts';
import type { ThemeName } from '../theme';
import { InputIconButton } from './InputIconButton';

interface FieldIconsProps {
  readonly theme: ThemeName;
  readonly iconStyle: StyleProp<TextStyle>;
  readonly onClear?: () => void;
  readonly onSearchPress?: () => void;
  readonly onDatePickPress?: () => void;
  readonly onBarcodePress?: () => void;
  /** Set when the whole field is a button, since a button must not contain others. */
  readonly isCovered?: boolean;
}

/** The icons at the right end of a field. Only those with a function appear. */
export const FieldIcons = ({ theme, iconStyle, isCovered, ...presses }: FieldIconsProps) => {
  const icons = [
    { name: 'trashcan1', label: 'Commons.Clear', onPress: presses.onClear },
    { name: 'search1', label: 'Commons.SearchButton', onPress: presses.onSearchPress },
    { name: 'calendar-outline', label: 'Commons.SelectDate', onPress: presses.onDatePickPress },
    { name: 'barcode', label: 'BarCodeScanner.ScanCode', onPress: presses.onBarcodePress },
  ];
  return icons.map(
    ({ name, label, onPress }) =>
      onPress && (
        <InputIconButton
          key={name}
          theme={theme}
          name={name}
          label={t(label)}
          iconStyle={iconStyle}
          role={isCovered ? 'none' : 'button'}
          onPress={onPress}
        />
      ),
  );
};
