import { useLayoutEffect, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { LoadingOverlay } from '../../../../components/LoadingOverlay';
import { Text } from '../../../../components/Text';
import { useTheme } from '../../../../components/theme';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorFormCheckbox } from '../../../../components/VantorFormCheckbox';
import { VantorFormSegmentInput } from '../../../../components/VantorFormSegmentInput';
import { VantorHeaderLabel } from '../../../../components/VantorHeaderLabel';
import { getListStyles } from '../../../../components/VantorList';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { useUnfinished } from '../core/unfinished/useUnfinished';
import { FaultSurvey } from '../FaultSurvey/FaultSurvey';
import { newRmaSlice } from '../NewRma/slice';
import { explain } from '../NewRmaLine/explain';
import {
  cancel,
  changeSerialId,
  formOf,
  isEntered,
  openForm,
  pressSurvey,
  pressUsablePart,
  saveEditedLine,
  scanSerialId,
  serialIdValidators,
} from './actions';
import { changeInput, rmaLineEditSlice } from './slice';

const { RESET_STATE, GO_ON, FORM_UPDATE_INPUT_VISIBLE } = rmaLineEditSlice.actions;

export default function RmaLineEditView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const styles = getListStyles(useTheme());
  const state = useSlice(rmaLineEditSlice);
  const { requiredDescriptionCharactersCount } = useSlice(newRmaSlice).inputs;
  const [{ rmaLineDetails: line }] = useState(() => paramsOf<'RmaLineEditView'>(navigation));

  // Fills the form before it is drawn: it must not look empty at first.
  const [isFilled, setFilled] = useState(false);
  useLayoutEffect(() => {
    void dispatch(openForm(line));
    setFilled(true);
    return () => void dispatch(RESET_STATE());
  }, [dispatch, line]);

  const { inputs, loading } = state;
  const isBegun = isFilled && isEntered(inputs, line);
  useUnfinished({ form: formOf(line), inputs, isBegun, goOn: (kept: typeof inputs) => dispatch(GO_ON(kept)) });
  const isBusy = loading > 0;
  const offersSurvey = line.SfnEnabled.value !== 'Y';
  const box = (label: string, checked: boolean, onPress: () => unknown) => (
    <VantorFormCheckbox label={`${t(label)}:`} contentDescription={t(label)} checked={checked} onPress={onPress} />
  );
  return (
    <>
      <VantorStyledContent>
        <VantorHeaderLabel item={{ ...line.PartId, label: t(line.PartId.label) }} />
        <VantorFormSegmentInput
          label={t('NewRmaLine.SerialId.Label')}
          helpModal={() => explain('NewRmaLine.SerialId.Label', 'NewRmaLine.SerialId.HelpText')}
          value={inputs.SerialId.value}
          valid={inputs.SerialId.isValid}
          validate={serialIdValidators(inputs)}
          onChangeText={(text) => dispatch(changeSerialId(text))}
          onBarcodePress={() => scanSerialId(navigation)}
        />
        {box('RmaLines.UsablePart', inputs.UsablePart.value, () => dispatch(pressUsablePart()))}
        <Text style={styles.formTextWithoutLabel}>{t('RmaLines.UsablePartNote')}</Text>
        {offersSurvey && box('NewRmaLine.FillInSFNSurvey', inputs.fillInSFNSurvey.value, () => dispatch(pressSurvey()))}
        {offersSurvey && inputs.fillInSFNSurvey.value && (
          <FaultSurvey
            inputs={inputs}
            codes={state}
            leastDescription={requiredDescriptionCharactersCount.value}
            onChange={(...change) => dispatch(changeInput(...change))}
            onShow={(inputName, boolean) => dispatch(FORM_UPDATE_INPUT_VISIBLE({ inputName, boolean }))}
          />
        )}
      </VantorStyledContent>
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          text={t('RmaLines.Save')}
          disabled={isBusy}
          action={() => dispatch(saveEditedLine(line, navigation))}
        />
        <VantorFooterButton
          primary
          text={t('RmaLines.Cancel')}
          disabled={isBusy}
          action={() => dispatch(cancel(line, navigation))}
        />
      </VantorStyledFooter>
      <LoadingOverlay loading={loading} />
    </>
  );
}
