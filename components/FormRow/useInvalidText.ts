import { useMemo } from 'react';
import { runValidators } from '../Validators';

/** What the field's checks have against its value, in one text; every message ends in a full stop and a blank. */
export const useInvalidText = (value: unknown, validate: unknown): string =>
  useMemo(() => runValidators(value, validate).join(''), [value, validate]);
