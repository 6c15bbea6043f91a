import { runValidators, type Validator } from '../../../components/Validators';

// These forms speak English to everybody, as the people do who read the reports.
export const required: Validator = (value) => (value ? [] : ['This field cannot be empty']);

export const maxLength =
  (most: number): Validator =>
  (value) =>
    String(value ?? '').length > most ? [`Maximum lenght reached (${most})`] : [];

/** All that the checks have against a value, one to a line. */
export const errorTextOf = (value: unknown, validators?: readonly Validator[]): string =>
  runValidators(value, validators).join('\r\n');
