import { useLayoutEffect, useMemo, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { askUser } from '../../../../components/ModalWindow/askUser';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorFormCheckbox } from '../../../../components/VantorFormCheckbox';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { RMA_EVENT_CATEGORY } from '../core/rmaConstants';
import { useUnfinished } from '../core/unfinished/useUnfinished';
import { FaultSurvey } from '../FaultSurvey/FaultSurvey';
import { lineFormOf } from '../NewRma/formNames';
import { newRmaSlice } from '../NewRma/slice';
import { clearForm, goOn, openForm, submitLine, validateFillInFSM } from './actions';
import { DeliveryRows } from './DeliveryRows';
import { isEntered, noInputs } from './inputs';
import { inputsOf } from './lines';
import { PartRows } from './PartRows';
import { changeInput, newRmaLineSlice } from './slice';
import { validateAllMandatoryInputs } from './validation';

const { FORM_UPDATE_INPUT_VISIBLE } = newRmaLineSlice.actions;

export default function NewRmaLineView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const state = useSlice(newRmaLineSlice);
  const { inputs } = state;
  const rma = useSlice(newRmaSlice);
  const { sfnEnabled, requiredDescriptionCharactersCount } = rma.inputs;
  const [{ item }] = useState(() => paramsOf<'NewRmaLine'>(navigation));

  // Fills the form before it is drawn: a line to edit must not look empty at first.
  useLayoutEffect(() => {
    void dispatch(openForm(item));
    return () => void dispatch(clearForm());
  }, [dispatch, item]);

  const before = useMemo(() => (item ? inputsOf(item) : noInputs), [item]);
  // Until it is filled, the form may still hold another line.
  const isBegun = inputs.id.value === before.id.value && isEntered(inputs, before);
  const [form] = useState(() => lineFormOf(rma, item));
  useUnfinished({ form, inputs, isBegun, goOn: (kept: typeof inputs) => dispatch(goOn(kept)) });
  const clear = () => {
    const onYes = () => dispatch(clearForm());
    if (isBegun) askUser({ title: 'Commons.Warning', content: 'UnfinishedForm.ClearText', onYes });
    else onYes();
  };

  const isSurveyNeeded = sfnEnabled.value;
  return (
    <>
      <VantorStyledContent>
        <PartRows navigation={navigation} inputs={inputs} isSurveyNeeded={isSurveyNeeded} />
        <DeliveryRows inputs={inputs} region={state.userData.region} />
        {!isSurveyNeeded && (
          <VantorFormCheckbox
            label={`${t('NewRmaLine.FillInSFNSurvey')}:`}
            contentDescription={t('NewRmaLine.FillInSFNSurvey')}
            checked={inputs.fillInSFNSurvey.value}
            onPress={() => dispatch(validateFillInFSM())}
          />
        )}
        {(isSurveyNeeded || inputs.fillInSFNSurvey.value) && (
          <FaultSurvey
            inputs={inputs}
            codes={state}
            leastDescription={requiredDescriptionCharactersCount.value}
            colon=":"
            onChange={(...change) => dispatch(changeInput(...change))}
            onShow={(inputName, boolean) => dispatch(FORM_UPDATE_INPUT_VISIBLE({ inputName, boolean }))}
          />
        )}
      </VantorStyledContent>
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          text={t(item ? 'Commons.Save' : 'NewRmaLine.AddLineButton')}
          disabled={state.loading > 0 || !validateAllMandatoryInputs(inputs, isSurveyNeeded)}
          trackingCategory={RMA_EVENT_CATEGORY}
          action={() => dispatch(submitLine(navigation))}
        />
        {!item && <VantorFooterButton text={t('Commons.Clear')} action={clear} />}
      </VantorStyledFooter>
    </>
  );
}
