import { useMemo } from 'react';
import { runValidators } from '../Validators';

/** The screen's own words, or what the field's checks have against its value: each ends in a full stop and a blank. */
export const useInvalidText = <Own>(value: unknown, validate: unknown, own: Own | undefined): Own | string =>
  useMemo(() => own ?? runValidators(value, validate).join(''), [value, validate, own]);
