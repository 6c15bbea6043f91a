import { Keyboard } from 'react-native';
import { Logger } from '../../../../base/log/Logger';
import { type Navigation, paramsOf } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { CustomModal } from '../../../../components/ModalWindow';
import { getFsmUserAsync } from '../core/RmaManager';
import { MAX_PART_QUANTITY_IN_SINGLE_REQUEST } from '../core/rmaConstants';
import { runBarCodeScanner } from '../core/runBarCodeScanner';
import { forgetForm } from '../core/unfinished/forms';
import { checkCharacterCount } from '../FaultSurvey/answers';
import { readSurveyCodes } from '../FaultSurvey/codes';
import { lineFormOf } from '../NewRma/formNames';
import { newRmaSlice } from '../NewRma/slice';
import type { OnSelectPart } from '../PartSearch/partSearchActions';
import type { LineInputs } from './inputs';
import { buildRmaLine } from './lines';
import { lookUpTerms } from './lookUps';
import type { RmaLine } from './RmaLine';
import { changeInput, newRmaLineSlice, updateInputValidation } from './slice';
import { DESIRED_DATE, QUANTITY, serialIdValidators, takesSerialId } from './validation';

const logger = new Logger('NewRmaLine');
const types = newRmaLineSlice.actions;

/** Without a new serial number, the old one is checked again: quantity, survey and place decide if it is needed. */
export const changeSerialId =
  (serialId?: string): AppThunk =>
  (dispatch, getState) => {
    const { inputs } = sliceOf(getState(), newRmaLineSlice);
    const { sfnEnabled } = sliceOf(getState(), newRmaSlice).inputs;
    const validators = serialIdValidators(inputs, sfnEnabled.value);
    dispatch(changeInput('serialId', serialId ?? inputs.serialId.value, validators));
  };

export const changeQuantity =
  (quantity: string): AppThunk =>
  (dispatch) => {
    dispatch(changeInput('quantity', quantity, QUANTITY));
    dispatch(changeSerialId(takesSerialId(quantity) ? undefined : ''));
  };

export const clearForm = (): AppThunk => (dispatch) => {
  dispatch(types.CLEAR_FORM());
  dispatch(changeSerialId());
};

/** Checks what was right when it was entered: the desired day may have passed since. */
const checkAgain = (): AppThunk => (dispatch, getState) => {
  const { value: day } = sliceOf(getState(), newRmaLineSlice).inputs.desiredDeliveryDate;
  dispatch(changeInput('desiredDeliveryDate', day, DESIRED_DATE));
  dispatch(changeSerialId());
};

const fillFormByData =
  (editItem: RmaLine): AppThunk =>
  (dispatch) => {
    dispatch(types.FILL_FORM_BY_DATA({ editItem }));
    dispatch(checkAgain());
    if (editItem.ParentContract) void dispatch(lookUpTerms());
  };

/** Fills the form with what was kept of it. */
export const goOn =
  (kept: LineInputs): AppThunk =>
  (dispatch) => {
    dispatch(types.GO_ON(kept));
    dispatch(checkAgain());
    if (kept.parentContract.value) void dispatch(lookUpTerms());
  };

export const openForm =
  (item?: RmaLine): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(item ? fillFormByData(item) : clearForm());
    try {
      dispatch(types.GET_USER_DATA({ userData: await getFsmUserAsync() }));
      dispatch(types.UDPATE_SFN_CODES(await readSurveyCodes()));
    } catch (error) {
      logger.error(error);
    }
  };

/** "Fill in SFN Survey" shows or hides the questions, and empties the answers each time. */
export const validateFillInFSM = (): AppThunk => (dispatch, getState) => {
  const { requiredDescriptionCharactersCount } = sliceOf(getState(), newRmaSlice).inputs;
  dispatch(types.CLEAR_SFN_DATA());
  dispatch(types.delivery_method_press({ inputName: 'fillInSFNSurvey' }));
  dispatch(changeInput('faultDescriptionFreeText', '', checkCharacterCount(requiredDescriptionCharactersCount.value)));
  dispatch(changeSerialId());
};

const onSelectItemInSearchAction: OnSelectPart =
  (...part) =>
  (dispatch) => {
    dispatch(types.PART_CHOSEN(part));
    void dispatch(lookUpTerms());
  };

export function searchPart(navigation: Navigation, searchCriteria = ''): void {
  Keyboard.dismiss();
  navigation.navigate('PartSearch', { onSelectItemInSearchAction, searchCriteria });
}

/** Searches for the scanned number. The user still has to choose the part, since the terms come with that choice. */
export const scanPartId = (navigation: Navigation): void =>
  runBarCodeScanner('partId', 'PartId', navigation, (code) => () => searchPart(navigation, code));

export const scanSerialId = (navigation: Navigation): void =>
  runBarCodeScanner('serialId', 'SerialId', navigation, changeSerialId);

/** Passes the line to the screen that has opened the form. */
export const submitLine =
  (navigation: Navigation): AppThunk =>
  (dispatch, getState) => {
    // While the form closes, the user can still press it for a moment.
    if (!navigation.isFocused()) return;
    const given = paramsOf<'NewRmaLine'>(navigation);
    const { onAddNewRmaLineAction, onEditRmaLineAction, item, maxQuantity, isFirstLine } = given;
    const { inputs } = sliceOf(getState(), newRmaLineSlice);
    if (Number.parseInt(inputs.quantity.value, 10) > maxQuantity) {
      const most = { maxForRequest: MAX_PART_QUANTITY_IN_SINGLE_REQUEST, maxForLine: maxQuantity };
      CustomModal({
        title: t('NewRmaLine.MaxPartQuantityReachedTitle'),
        content: t('NewRmaLine.MaxPartQuantityReachedContent', most),
        buttons: [{ text: 'OK' }],
      });
      dispatch(updateInputValidation('quantity', false));
      return;
    }
    const take = item ? onEditRmaLineAction : onAddNewRmaLineAction;
    if (take) dispatch(take(buildRmaLine(inputs)));
    void forgetForm(lineFormOf(sliceOf(getState(), newRmaSlice), item));
    if (item || !isFirstLine) navigation.goBack();
  };
