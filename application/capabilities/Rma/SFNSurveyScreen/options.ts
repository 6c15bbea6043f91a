import type { PickerOption } from '../../../../components/VantorPicker';

type Choice = readonly [value: string | number, label: string];

const optionsOf = (choices: readonly Choice[]): readonly PickerOption[] =>
  choices.map(([value, label], key) => ({ key, value, label }));

/** The answer "Others (Define)", for which the user types a text. */
export const OTHERS = 9;

const YES_NO: readonly Choice[] = [
  ['Yes', 'Yes'],
  ['No', 'No'],
];
const YES_NO_UNKNOWN = optionsOf([['NULL', ' '], ...YES_NO]);

export const OPTIONS = {
  siteVisitReason: optionsOf([
    [1, 'Cyclic Restart'],
    [2, 'KPI Degradation (Define)'],
    [3, 'Fault Code/Alarm (Define)'],
    [OTHERS, 'Others (Define)'],
  ]),
  faultCategory: optionsOf([
    [1, 'Functional Failure'],
    [2, 'Mechanical/Physical Damage'],
    [3, 'Wrong Quantity'],
    [4, 'Incorrect Equipment Type (Wrong Product)'],
    [OTHERS, 'Others (Define)'],
  ]),
  doaOutOfBoxFailure: optionsOf([...YES_NO, ['', '']]),
  faultRemainsAfterPowerOffOn: YES_NO_UNKNOWN,
  troubleShootingGuidelinesAvaible: YES_NO_UNKNOWN,
  multipleReplacement: YES_NO_UNKNOWN,
  powerSupplyProblem: YES_NO_UNKNOWN,
};
