import type { StyleProp, TextInput, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import type { ThemeName } from '../theme';
import type { Messages } from './messageText';

export interface FieldStyle {
  readonly view?: StyleProp<ViewStyle>;
  readonly input?: StyleProp<TextStyle>;
  readonly icon?: StyleProp<TextStyle>;
}

/** What all text fields of the kit have. The caller keeps the text and decides whether it is valid. */
export interface FieldProps extends Omit<TextInputProps, 'style'> {
  readonly theme: ThemeName;
  readonly reff?: (field: TextInput | null) => void;
  readonly valid?: boolean;
  readonly invalidText?: Messages;
  /** Greys the field and removes its icons. The text can still be changed, unless `editable` is false, too. */
  readonly disable?: boolean;
  /** The height of the field, in lines. */
  readonly noOfLines?: number;
  readonly onSearchPress?: () => void;
  readonly onBarcodePress?: () => void;
  readonly showClearIcon?: boolean;
  readonly numericOnly?: boolean;
  /** The form's name for the field. The kit does not use it. */
  readonly name?: string;
  /** The name for screen readers and tests. */
  readonly contentDescription?: string;
  readonly style?: FieldStyle;
}

export const LINE_HEIGHT = 25;
