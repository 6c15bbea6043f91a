import { useAppDispatch, useSlice } from '../../../../base/hooks';
import { t } from '../../../../base/texts';
import { required } from '../../../../components/Validators';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorFormInput } from '../../../../components/VantorFormInput';
import { VantorFormInputMultiline } from '../../../../components/VantorFormInputMultiline';
import { VantorFormPicker } from '../../../../components/VantorFormPicker';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { OPTIONS, OTHERS } from './options';
import { changeInput, type SurveyInputName, sfnSurveySlice, updateInputValue } from './slice';

/** A form with only the questions about the fault of a returned unit. Nothing uses its answers yet. */
export default function SFNSurveyView() {
  const dispatch = useAppDispatch();
  const { inputs, saveButtonEnable } = useSlice(sfnSurveySlice);

  const picker = (name: keyof typeof OPTIONS) => (
    <VantorFormPicker
      key={name}
      noInitialValue
      label={name}
      selectedValue={inputs[name].value}
      onValueChange={(value) => dispatch(updateInputValue(name, value))}
    >
      {OPTIONS[name]}
    </VantorFormPicker>
  );
  const typed = (name: SurveyInputName) => ({
    label: name,
    value: String(inputs[name].value),
    valid: inputs[name].isValid,
    onChangeText: (text: string) => dispatch(changeInput(name, text, [required])),
  });
  /** The user can type here only if the answer above is "Others". */
  const definition = (name: SurveyInputName, reason: SurveyInputName) => {
    const isAsked = inputs[reason].value === String(OTHERS);
    return <VantorFormInput {...typed(name)} editable={isAsked} disable={!isAsked} />;
  };

  return (
    <>
      <VantorStyledContent>
        {picker('siteVisitReason')}
        {definition('siteVisitReasonText', 'siteVisitReason')}
        {picker('faultCategory')}
        {definition('faultCategoryText', 'faultCategory')}
        {picker('doaOutOfBoxFailure')}
        {picker('faultRemainsAfterPowerOffOn')}
        {picker('troubleShootingGuidelinesAvaible')}
        {picker('multipleReplacement')}
        {picker('powerSupplyProblem')}
        <VantorFormInputMultiline {...typed('faultDescriptionFreetext')} />
      </VantorStyledContent>
      <VantorStyledFooter>
        <VantorFooterButton primary text={t('Commons.Save')} disabled={!saveButtonEnable} />
        <VantorFooterButton text={t('Commons.Clear')} action={() => dispatch(sfnSurveySlice.actions.RESET_STATE())} />
      </VantorStyledFooter>
    </>
  );
}
