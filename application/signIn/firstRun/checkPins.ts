import type { AppThunk } from '../../../base/store';
import { equalTo } from '../../../components/Validators';
import { pinValidators } from '../login/pinValidators';
import { firstAppRunFormActions } from './formActions';
import type { PinName } from './slice';

/** Takes over what was typed. Both fields are checked at each change, since they must be equal. */
export const checkPins =
  (pins: Readonly<Record<PinName, string>>): AppThunk =>
  (dispatch) => {
    const { updateInputValidationWithValidatorsList, updateInputValue } = firstAppRunFormActions;
    const check = (name: PinName, other: PinName) => {
      const validators = [...pinValidators, equalTo(pins[other], 'FirstAppRun.PinRepeatError')];
      dispatch(updateInputValidationWithValidatorsList(name, pins[name], validators));
      dispatch(updateInputValue(name, pins[name]));
    };
    check('pin1', 'pin2');
    check('pin2', 'pin1');
  };
