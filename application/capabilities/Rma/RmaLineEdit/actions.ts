import { Logger } from '../../../../base/log/Logger';
import type { Navigation } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { required, type Validator } from '../../../../components/Validators';
import { getActiveModuleInstanceId } from '../../../data/modules';
import { tellOfServerChange } from '../../../data/serverChanges';
import { countedBy } from '../../../frame/actions/counted';
import { type LineIdentity, lineKey } from '../core/lineIdentity';
import { getFsmUserAsync, toFsmBooleanFormat } from '../core/RmaManager';
import { runBarCodeScanner } from '../core/runBarCodeScanner';
import { submitChange } from '../core/submitChange';
import { forgetForm } from '../core/unfinished/forms';
import { type AnswerName, noAnswers } from '../FaultSurvey/answers';
import { readSurveyCodes } from '../FaultSurvey/codes';
import type { RmaLineDetailsData } from '../RmaLineDetails/details';
import { correctLine } from './correction';
import { editLineFrame } from './frame';
import { changeInput, type LineEditInputs, rmaLineEditSlice } from './slice';

const logger = new Logger('RmaLineEditView');
const types = rmaLineEditSlice.actions;
const counted = countedBy(rmaLineEditSlice, (result) => types.LOADING({ result }), logger);

export const serialIdValidators = ({ UsablePart, fillInSFNSurvey }: LineEditInputs): readonly Validator[] =>
  UsablePart.value || fillInSFNSurvey.value ? [required] : [];

/** Without a new serial number, the old one is checked again: the boxes decide whether it is needed. */
export const changeSerialId =
  (serialId?: string): AppThunk =>
  (dispatch, getState) => {
    const { inputs } = sliceOf(getState(), rmaLineEditSlice);
    dispatch(changeInput('SerialId', serialId ?? inputs.SerialId.value, serialIdValidators(inputs)));
  };

export const formOf = (line: LineIdentity): string => `edit ${lineKey(line)}`;

const ANSWERS = Object.keys(noAnswers) as AnswerName[];

/** Whether the form differs from the line. */
export const isEntered = (inputs: LineEditInputs, { SerialId, Usable }: RmaLineDetailsData): boolean =>
  inputs.SerialId.value !== String(SerialId.value ?? '') ||
  inputs.UsablePart.value !== (Usable === 'Y') ||
  ANSWERS.some((name) => inputs[name].value !== '');

const turnOver =
  (box: 'UsablePart' | 'fillInSFNSurvey'): AppThunk =>
  (dispatch, getState) => {
    dispatch(changeInput(box, !sliceOf(getState(), rmaLineEditSlice).inputs[box].value));
    dispatch(changeSerialId());
  };

export const pressUsablePart = () => turnOver('UsablePart');

/** Shows or hides the questions, and empties the answers each time. */
export const pressSurvey = (): AppThunk => (dispatch) => {
  dispatch(turnOver('fillInSFNSurvey'));
  dispatch(types.CLEAR_SFN_DATA());
};

export const scanSerialId = (navigation: Navigation): void =>
  runBarCodeScanner('SerialId', 'SerialId', navigation, changeSerialId);

export const openForm =
  ({ SerialId, Usable }: RmaLineDetailsData): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(types.RESET_STATE());
    dispatch(changeInput('UsablePart', Usable === 'Y'));
    dispatch(changeSerialId(String(SerialId.value ?? '')));
    try {
      dispatch(types.FORM_UPDATE_SFN_CODES(await readSurveyCodes()));
    } catch (error) {
      logger.error(error);
    }
  };

export const cancel =
  (line: RmaLineDetailsData, navigation: Navigation): AppThunk =>
  () => {
    void forgetForm(formOf(line));
    navigation.goBack();
  };

export const saveEditedLine = (line: RmaLineDetailsData, navigation: Navigation): AppThunk<Promise<unknown>> =>
  counted(async (_dispatch, getState) => {
    const entered = sliceOf(getState(), rmaLineEditSlice).inputs;
    const inputs = { ...entered, SerialId: { value: entered.SerialId.value.trim() } };
    const user = await getFsmUserAsync();
    const moduleInstanceId = await getActiveModuleInstanceId();
    const frame = editLineFrame({ user, moduleInstanceId, line, inputs });
    const correction = {
      line,
      serialId: inputs.SerialId.value,
      usable: toFsmBooleanFormat(inputs.UsablePart.value),
      correctedAt: frame.created,
    };
    await submitChange({
      frame,
      record: line.RmaCorrelationId || String(line.RequestId.value),
      ...correctLine(correction),
    });
    await forgetForm(formOf(line));
    if (navigation.isFocused()) navigation.navigate('MyOutstandingReturns');
    else tellOfServerChange();
  }, t('RmaLineEditView.SaveFailed'));
