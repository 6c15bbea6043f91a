import {
  TouchableOpacity,
  type TouchableOpacityProps,
  TouchableWithoutFeedback,
  type TouchableWithoutFeedbackProps,
} from 'react-native';
import { useOwnPress } from './useOwnPress';
import { withDebounce } from './withDebounce';

export { type Guarded, withDebounce } from './withDebounce';

/** Dims while pressed; every press counts. Screen readers and the keyboard take it for a button unless told otherwise. */
export const Touchable = (props: TouchableOpacityProps) => (
  // In browsers, too, a press shows at once, before what it begins keeps the phone busy.
  <TouchableOpacity accessibilityRole="button" delayPressIn={0} {...props} onPress={useOwnPress(props.onPress)} />
);

const TouchableWithoutDimming = (props: TouchableWithoutFeedbackProps) => (
  <TouchableWithoutFeedback accessibilityRole="button" {...props} onPress={useOwnPress(props.onPress)} />
);

export const TouchableOpacityDebounce = withDebounce(Touchable, 1500);
export const TouchableOpacityDebounce300 = withDebounce(Touchable, 300);
export const TouchableWithoutFeedbackDebounce = withDebounce(TouchableWithoutDimming);
