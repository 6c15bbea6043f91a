import { runValidators, type Validator } from '../../../components/Validators';

// These forms are in English for everybody, since those who read the reports speak English.
export const required: Validator = (value) => (value ? [] : ['This field cannot be empty']);

export const maxLength =
  (most: number): Validator =>
  (value) =>
    String(value ?? '').length > most ? [`Maximum lenght reached (${most})`] : [];

/** Everything that is wrong with a value, one message on each line. */
export const errorTextOf = (value: unknown, validators?: readonly Validator[]): string =>
  runValidators(value, validators).join('\r\n');
