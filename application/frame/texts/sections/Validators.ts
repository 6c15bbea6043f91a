export const Validators = {
  Required: 'Cannot be empty. ',
  NumericValue: 'Must be a number. ',
  IntegerValue: 'Must be an integer. ',
  DigitsOnlyValue: 'Only digits allowed. ',
  GreaterThan: 'Must be greater than {{threshold}}. ',
  LessThanOrEqualTo: 'Must be less than or equal to {{threshold}}. ',
  NotWithinList: 'Not within list. ',
  ValueToShort: 'Must have at least {{threshold}} characters. ',
  ValueToLong: 'Must have no more than {{threshold}} characters. ',
  EqualTo: 'Values must be the same. ',
  InvalidEmail: 'Invalid e-mail. ',
};
