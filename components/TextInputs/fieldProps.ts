import type { StyleProp, TextInput, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import type { ThemeName } from '../theme';
import type { Messages } from './messageText';

export interface FieldStyle {
  readonly view?: StyleProp<ViewStyle>;
  readonly input?: StyleProp<TextStyle>;
  readonly icon?: StyleProp<TextStyle>;
}

/** What the kit's text fields have in common. Their callers hold the text and decide whether it is valid. */
export interface FieldProps extends Omit<TextInputProps, 'style'> {
  readonly theme: ThemeName;
  readonly reff?: (field: TextInput | null) => void;
  readonly valid?: boolean;
  readonly invalidText?: Messages;
  /** Greys the field and takes its icons away. What was typed can still be changed, unless `editable` is false too. */
  readonly disable?: boolean;
  /** How many lines a field of several lines is high. */
  readonly noOfLines?: number;
  readonly onSearchPress?: () => void;
  readonly onBarcodePress?: () => void;
  readonly showClearIcon?: boolean;
  readonly numericOnly?: boolean;
  /** What a form calls the field; nothing here depends on it. */
  readonly name?: string;
  /** The field's name for screen readers and tests. */
  readonly contentDescription?: string;
  readonly style?: FieldStyle;
}

export const LINE_HEIGHT = 25;
