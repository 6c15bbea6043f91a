import { useMemo } from 'react';
import { runValidators } from '../Validators';

/** The screen's own text, or all that is wrong with the value. Every message ends with a full stop and a space. */
export const useInvalidText = <Own>(value: unknown, validate: unknown, own: Own | undefined): Own | string =>
  useMemo(() => own ?? runValidators(value, validate).join(''), [value, validate, own]);
