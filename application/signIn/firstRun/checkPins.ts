import type { AppThunk } from '../../../base/store';
import { digitsOnlyValue, equalTo, required, valueMinLength } from '../../../components/Validators';
import { firstAppRunFormActions } from './actions';
import type { PinName } from './slice';

const PIN_LENGTH = 4;

/** Takes over what was typed. Each field is checked against the other one, so a change speaks for both. */
export const checkPins =
  (pins: Readonly<Record<PinName, string>>): AppThunk =>
  (dispatch) => {
    const { updateInputValidationWithValidatorsList, updateInputValue } = firstAppRunFormActions;
    const check = (name: PinName, other: PinName) => {
      const validators = [
        required,
        digitsOnlyValue,
        valueMinLength(PIN_LENGTH),
        equalTo(pins[other], 'FirstAppRun.PinRepeatError'),
      ];
      dispatch(updateInputValidationWithValidatorsList(name, pins[name], validators));
      dispatch(updateInputValue(name, pins[name]));
    };
    check('pin1', 'pin2');
    check('pin2', 'pin1');
  };
