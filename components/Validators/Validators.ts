import { t } from '../../base/texts';

/** Answers what is wrong with a value: nothing, or one message. `messageKey` replaces the usual message. */
export type Validator<Value = unknown> = (value: Value, messageKey?: string) => string[];

const check =
  (passes: (value: unknown) => boolean, defaultKey: string): Validator =>
  (value, messageKey = defaultKey) =>
    passes(value) ? [] : [t(messageKey)];

/** Makes a check with a fixed message. */
const checkAgainst =
  (passes: (value: unknown) => boolean, messageKey: string, threshold?: unknown): Validator =>
  (value) =>
    passes(value) ? [] : [t(messageKey, threshold === undefined ? {} : { threshold: String(threshold) })];

/** Whether the value has only characters that `allowed` matches. An empty value passes. */
const consistsOf = (allowed: RegExp) => (value: unknown) => !value || String(value).replace(allowed, '') === '';

export const required = check(Boolean, 'Validators.Required');

export const requiredArray = check(
  (value) => (Array.isArray(value) || typeof value === 'string') && value.length > 0,
  'Validators.Required',
);

/** The value of a picker is "unspecified" when nothing was chosen. */
export const pickerRequired = check((value) => Boolean(value) && value !== 'unspecified', 'Validators.Required');

export const digitsOnlyValue = check(consistsOf(/[0-9]+/g), 'Validators.DigitsOnlyValue');
export const integerValue = check(consistsOf(/\+|-?[0-9]+/g), 'Validators.IntegerValue');

const isNumeric = consistsOf(/\+|-?[0-9]+(\.[0-9]+)?/g);
export const numericValue = check(isNumeric, 'Validators.NumericValue');

const asNumber = (value: unknown) => (value === undefined || value === null ? Number.NaN : Number(value));

export const greaterThan = (threshold: number, messageKey = 'Validators.GreaterThan') =>
  checkAgainst((value) => isNumeric(value) && asNumber(value) > threshold, messageKey, threshold);

export const lessThanOrEqualTo = (threshold: number, messageKey = 'Validators.LessThanOrEqualTo') =>
  checkAgainst((value) => isNumeric(value) && asNumber(value) <= threshold, messageKey, threshold);

type PointInTime = Date | string | number;

export const nullOrLaterThan = (date: PointInTime, messageKey = 'Validators.GreaterThan') =>
  checkAgainst(
    (value) => !value || new Date(value as PointInTime).getTime() > new Date(date).getTime(),
    messageKey,
    date,
  );

export const containInList = <Row extends object>(list: readonly Row[], field: keyof Row): Validator =>
  check((value) => list.some((row) => row[field] === value), 'Validators.NotWithinList');

const lengthOf = (value: unknown) => String(value ?? '').trim().length;

export const valueMinLength = (threshold: number, messageKey = 'Validators.ValueToShort') =>
  checkAgainst((value) => lengthOf(value) >= threshold, messageKey, threshold);

export const valueMaxLength = (threshold: number, messageKey = 'Validators.ValueToLong') =>
  checkAgainst((value) => lengthOf(value) <= threshold, messageKey, threshold);

export const equalTo = (other: unknown, messageKey = 'Validators.EqualTo') =>
  checkAgainst((value) => value === other, messageKey);

const ATOM = '[^<>()[\\]\\\\.,;:@"\\s]+';
const EMAIL = new RegExp(
  `^(${ATOM}(\\.${ATOM})*|".+")@(\\[[0-9]{1,3}(\\.[0-9]{1,3}){3}\\]|([A-Za-z0-9-]+\\.)+[A-Za-z]{2,})$`,
);
/** Keyboards add a blank behind an address that they suggest. */
export const email = check((value) => Boolean(value) && EMAIL.test(String(value).trim()), 'Validators.InvalidEmail');

/** All messages for a value, in the order of its checks. Entries that are no checks are skipped. */
export const runValidators = (value: unknown, validators: unknown): string[] =>
  Array.isArray(validators)
    ? validators.flatMap((validator: unknown) =>
        typeof validator === 'function' ? (validator as Validator)(value) : [],
      )
    : [];
