import { required, type Validator, valueMinLength } from '../../../../components/Validators';

export interface AnswerInput {
  readonly value: string;
  readonly isValid: boolean;
  /** Of the texts that only the answer "Other" asks for. */
  readonly isVisible?: boolean;
}

const unanswered: AnswerInput = { value: '', isValid: false };
const hidden: AnswerInput = { ...unanswered, isVisible: false };

/** The answers of a form before anybody has given one. */
export const noAnswers = {
  siteVisitReason: unanswered,
  siteVisitReasonText: hidden,
  faultCategory: unanswered,
  faultCategoryText: hidden,
  doaOutOfBoxFailiure: unanswered,
  faultRemainsAfterPowerOffOn: unanswered,
  troubleShootingGuidelinesAvailable: unanswered,
  multipleReplacement: unanswered,
  powerSupplyProblem: unanswered,
  faultDescriptionFreeText: unanswered,
} as const satisfies Readonly<Record<string, AnswerInput>>;

export type AnswerName = keyof typeof noAnswers;
export type AnswerInputs = { readonly [name in AnswerName]: AnswerInput };

/** "Other": the answer is a text of the user's. */
export const TEXT_FIELD_CODE_VALUE = '9';

/** The checks of a description, by the least length that the customer asks for. */
export const checkCharacterCount = (count: string | number | null | undefined): readonly Validator[] =>
  Number(count) ? [valueMinLength(Number(count))] : [];

export const ANSWERED: readonly Validator[] = [required];

// Whether several units were replaced need not be answered.
const NEEDED = [
  'siteVisitReason',
  'faultCategory',
  'doaOutOfBoxFailiure',
  'faultRemainsAfterPowerOffOn',
  'troubleShootingGuidelinesAvailable',
  'powerSupplyProblem',
  'faultDescriptionFreeText',
] as const;

export const isAnswered = (inputs: AnswerInputs): boolean =>
  NEEDED.every((name) => inputs[name].isValid) &&
  [inputs.siteVisitReasonText, inputs.faultCategoryText].every(({ isVisible, isValid }) => !isVisible || isValid);
