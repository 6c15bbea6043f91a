import { expect, test } from 'vitest';
import {
  containInList,
  digitsOnlyValue,
  email,
  equalTo,
  greaterThan,
  integerValue,
  lessThanOrEqualTo,
  nullOrLaterThan,
  numericValue,
  pickerRequired,
  required,
  requiredArray,
  runValidators,
  type Validator,
  valueMaxLength,
  valueMinLength,
} from '.';

const noon = new Date('2024-05-06T12:00:00Z');
const places = [{ id: 7, name: 'Oslo' }];

const cases: readonly (readonly [name: string, check: Validator, passing: unknown[], failing: unknown[]])[] = [
  ['required', required, [' ', 'a', 1], ['', 0, undefined, null, false]],
  ['requiredArray', requiredArray, [[0], 'a'], [[], '', undefined]],
  ['pickerRequired', pickerRequired, ['a'], ['', 'unspecified', undefined]],
  ['digitsOnlyValue', digitsOnlyValue, ['', '0123', undefined], ['12a', '1 2', '-1']],
  ['integerValue', integerValue, ['', '-5', '+5', '5+', '12-34', 7], ['1.5', '--5', '-']],
  ['numericValue', numericValue, ['1.5', '-1.5', '10', 2.5], ['1.', '.5', '1e5', '1.2.3', '1,5']],
  ['greaterThan(0)', greaterThan(0), ['5', 5], ['0', '-1', '', 'abc', undefined, '1+1', '+']],
  ['greaterThan(-1)', greaterThan(-1), [''], ['-1']],
  ['lessThanOrEqualTo(10)', lessThanOrEqualTo(10), ['10', ''], ['11', undefined]],
  ['nullOrLaterThan', nullOrLaterThan(noon), ['', undefined, '2024-05-06T12:00:01Z'], ['2024-05-06T12:00:00Z', 'soon']],
  ['containInList', containInList(places, 'id'), [7], ['7', 8, undefined]],
  ['containInList of nothing', containInList([] as { id: number }[], 'id'), [], [7, undefined]],
  ['valueMinLength(3)', valueMinLength(3), [' abc ', 123], [' ab ', '', undefined]],
  ['valueMaxLength(3)', valueMaxLength(3), [' abc ', undefined], ['abcd']],
  ['equalTo', equalTo('1'), ['1'], [1, '']],
  [
    'email',
    email,
    ['a.b@c-d.example.com', '"any one"@example.com', 'a@[999.1.1.1]', ' a@example.com '],
    ['', 'a@b.c', 'a@localhost', 'a..b@example.com', 'a b@example.com', 'a@example.com, b@example.com', 'a@b_c.com'],
  ],
];

test.each(cases)('%s', (_, check, passing, failing) => {
  expect(passing.filter((value) => check(value).length > 0)).toEqual([]);
  expect(failing.filter((value) => check(value).length !== 1)).toEqual([]);
});

test('the messages say what is required, or the text that the caller has chosen', () => {
  expect(valueMinLength(3)('a')).toEqual(['Must have at least 3 characters. ']);
  expect(greaterThan(0)('abc')).toEqual(['Must be greater than 0. ']);
  expect(required('', 'Validators.InvalidEmail')).toEqual(['Invalid e-mail. ']);
  expect(equalTo('1', 'Validators.NotWithinList')('2')).toEqual(['Not within list. ']);
});

test('all messages of a value appear in the order of its checks, and an entry that is no check is skipped', () => {
  expect(runValidators('', [required, undefined, valueMinLength(3)])).toEqual([
    'Cannot be empty. ',
    'Must have at least 3 characters. ',
  ]);
  expect(runValidators('', undefined)).toEqual([]);
});
