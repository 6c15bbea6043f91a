import {
  TouchableOpacity,
  type TouchableOpacityProps,
  TouchableWithoutFeedback,
  type TouchableWithoutFeedbackProps,
} from 'react-native';
import { useOwnPress } from './useOwnPress';
import { withDebounce } from './withDebounce';

export { type Guarded, withDebounce } from './withDebounce';

/** Dims while it is pressed, and accepts every press. Screen readers and keyboards find a button unless it is none. */
export const Touchable = (props: TouchableOpacityProps) => (
  // Dim at once, also in browsers: the press may start work that keeps the phone busy.
  <TouchableOpacity accessibilityRole="button" delayPressIn={0} {...props} onPress={useOwnPress(props.onPress)} />
);

const TouchableWithoutDimming = (props: TouchableWithoutFeedbackProps) => (
  <TouchableWithoutFeedback accessibilityRole="button" {...props} onPress={useOwnPress(props.onPress)} />
);

export const TouchableOpacityDebounce = withDebounce(Touchable, 1500);
export const TouchableOpacityDebounce300 = withDebounce(Touchable, 300);
export const TouchableWithoutFeedbackDebounce = withDebounce(TouchableWithoutDimming);
