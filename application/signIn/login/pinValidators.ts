import { digitsOnlyValue, required, valueMinLength } from '../../../components/Validators';

const PIN_LENGTH = 4;

/** What every PIN must be like, when it is chosen and when it is typed again. */
export const pinValidators = [required, digitsOnlyValue, valueMinLength(PIN_LENGTH)];
