import { t } from '../../../../base/texts';
import type { Validator } from '../../../../components/Validators';
import { VantorFormInput } from '../../../../components/VantorFormInput';
import { VantorFormPicker } from '../../../../components/VantorFormPicker';
import type { PickerOption } from '../../../../components/VantorPicker';
import { ANSWERED, type AnswerInputs, type AnswerName, checkCharacterCount, TEXT_FIELD_CODE_VALUE } from './answers';
import type { SurveyCodes } from './codes';

interface FaultSurveyProps {
  readonly inputs: AnswerInputs;
  readonly codes: SurveyCodes;
  /** The customer wants a description of at least so many characters. */
  readonly leastDescription: string | number | null | undefined;
  /** Stands behind the names of the text fields, if it does so in the rest of the form. */
  readonly colon?: ':' | '';
  readonly onChange: (name: AnswerName, value: string, validators: readonly Validator[]) => void;
  readonly onShow: (name: AnswerName, isVisible: boolean) => void;
}

type TextName = 'siteVisitReasonText' | 'faultCategoryText' | 'faultDescriptionFreeText';

const YES_NO_QUESTIONS = [
  'doaOutOfBoxFailiure',
  'faultRemainsAfterPowerOffOn',
  'troubleShootingGuidelinesAvailable',
  'multipleReplacement',
  'powerSupplyProblem',
] as const;

const questionOf = (name: AnswerName) => t(`NewRmaLine.Sfn.${name[0]?.toUpperCase()}${name.slice(1)}`);

/** The questions about the fault of a returned unit. The form around them keeps the answers. */
export function FaultSurvey({ inputs, codes, leastDescription, colon = '', onChange, onShow }: FaultSurveyProps) {
  const picker = (name: AnswerName, options: readonly PickerOption[], onChoose?: (code: string) => void) => (
    <VantorFormPicker
      key={name}
      noInitialValue
      label={questionOf(name)}
      selectedValue={inputs[name].value}
      value={inputs[name].value}
      valid={inputs[name].isValid}
      validate={ANSWERED}
      onValueChange={(code: string) => {
        onChange(name, code, ANSWERED);
        onChoose?.(code);
      }}
    >
      {options}
    </VantorFormPicker>
  );
  const text = (name: TextName, validators = ANSWERED, noOfLines?: number) => (
    <VantorFormInput
      label={`${questionOf(name)}${colon}`}
      contentDescription={questionOf(name)}
      value={inputs[name].value}
      valid={inputs[name].isValid}
      validate={validators.length > 0 ? validators : ANSWERED}
      multiline={noOfLines !== undefined}
      noOfLines={noOfLines}
      onChangeText={(value) => onChange(name, value, validators)}
    />
  );
  /** The answer "Other" opens a text field. Any other answer hides and empties it. */
  const asksText = (name: TextName) => (code: string) => {
    onShow(name, code === TEXT_FIELD_CODE_VALUE);
    if (code !== TEXT_FIELD_CODE_VALUE) onChange(name, '', ANSWERED);
  };

  return (
    <>
      {picker('siteVisitReason', codes.sfnSiteVisitReasonCodes, asksText('siteVisitReasonText'))}
      {inputs.siteVisitReasonText.isVisible && text('siteVisitReasonText')}
      {picker('faultCategory', codes.sfnFaultyReasonCodes, asksText('faultCategoryText'))}
      {inputs.faultCategoryText.isVisible && text('faultCategoryText')}
      {YES_NO_QUESTIONS.map((name) => picker(name, codes.yesNoCodes))}
      {text('faultDescriptionFreeText', checkCharacterCount(leastDescription), 6)}
    </>
  );
}
