import { required, type Validator, valueMinLength } from '../../../../components/Validators';

export interface AnswerInput {
  readonly value: string;
  readonly isValid: boolean;
  /** Only for the texts that the answer "Other" asks for. */
  readonly isVisible?: boolean;
}

const unanswered: AnswerInput = { value: '', isValid: false };
const hidden: AnswerInput = { ...unanswered, isVisible: false };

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

/** The code of the answer "Other", for which the user types a text. */
export const TEXT_FIELD_CODE_VALUE = '9';

/** Checks that a description has as many characters as the customer wants. */
export const checkCharacterCount = (count: string | number | null | undefined): readonly Validator[] =>
  Number(count) ? [valueMinLength(Number(count))] : [];

export const ANSWERED: readonly Validator[] = [required];

// The question whether several units were replaced is missing here: it needs no answer.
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
