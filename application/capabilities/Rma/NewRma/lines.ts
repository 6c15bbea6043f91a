import { type Navigation, paramsOf, type Routes } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { CustomModal } from '../../../../components/ModalWindow';
import { MAX_PART_QUANTITY_IN_SINGLE_REQUEST } from '../core/rmaConstants';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import { newRmaSlice } from './slice';

const types = newRmaSlice.actions;

type LinesParams = Routes['NewRmaLinesView'];

export const backFromLinesView = (rmaLines: readonly RmaLine[]) => types.BACK_FROM_LINES_VIEW({ rmaLines });

/** Takes the first line from its form, and opens the list of lines. */
const addFirstLine =
  (line: RmaLine, navigation: Navigation, params: LinesParams): AppThunk =>
  (dispatch) => {
    const rmaLines = [line];
    dispatch(types.ADD_FIRST_LINE({ rmaLines }));
    // First back to this form, so that the list of lines replaces the form of the line.
    navigation.navigate('NewRma');
    navigation.navigate('NewRmaLinesView', { ...params, rmaLines });
  };

/** "Add Line" opens the list of lines. If there is no line yet, it opens the form for the first one. */
export const navigateToLinesView =
  (navigation: Navigation): AppThunk =>
  (_dispatch, getState) => {
    const { inputs, rmaLines } = sliceOf(getState(), newRmaSlice);
    const { baseRequestId, baseRequestStatusAfterCreated } = paramsOf<'NewRma'>(navigation);
    const params: LinesParams = {
      rmaLines,
      newLinesStateUpdateFunc: backFromLinesView,
      ...(baseRequestId && { baseRequestId, baseRequestStatusAfterCreated }),
    };
    if (rmaLines.length > 0) {
      navigation.navigate('NewRmaLinesView', params);
    } else {
      navigation.navigate('NewRmaLine', {
        onAddNewRmaLineAction: (line: RmaLine) => addFirstLine(line, navigation, params),
        isFirstLine: true,
        maxQuantity: MAX_PART_QUANTITY_IN_SINGLE_REQUEST,
      });
    }
    const { value: note } = inputs.notificationText;
    if (note) {
      CustomModal({ title: t('NewRma.Notification'), content: note, buttons: [{ text: t('Commons.Close') }] });
    }
  };
