import {
  TouchableOpacity,
  type TouchableOpacityProps,
  TouchableWithoutFeedback,
  type TouchableWithoutFeedbackProps,
} from 'react-native';
import { withDebounce } from './withDebounce';

export { type Guarded, withDebounce } from './withDebounce';

/** Dims while pressed; every press counts. Screen readers and the keyboard take it for a button unless told otherwise. */
export const Touchable = (props: TouchableOpacityProps) => <TouchableOpacity accessibilityRole="button" {...props} />;

const TouchableWithoutDimming = (props: TouchableWithoutFeedbackProps) => (
  <TouchableWithoutFeedback accessibilityRole="button" {...props} />
);

export const TouchableOpacityDebounce = withDebounce(Touchable, 1500);
export const TouchableOpacityDebounce300 = withDebounce(Touchable, 300);
export const TouchableWithoutFeedbackDebounce = withDebounce(TouchableWithoutDimming);
