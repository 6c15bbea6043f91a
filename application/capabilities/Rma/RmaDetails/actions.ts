import { Logger } from '../../../../base/log/Logger';
import { type Navigation, paramsOf } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { CustomModal } from '../../../../components/ModalWindow';
import { DataAccess } from '../../../data/access';
import { Dispatcher } from '../../../data/dispatcher';
import { tellOfServerChange } from '../../../data/serverChanges';
import { countedBy } from '../../../frame/actions/counted';
import { readDeliveryAddress } from '../core/deliveryAddress';
import { getSingleRma } from '../core/RmaManager';
import { forgetFormsWith } from '../core/unfinished/forms';
import { writeRows } from '../core/writeRows';
import { correctionsOf } from '../NewRma/formNames';
import { isOrderedAgain } from '../NewRma/unfinished';
import { renderLines } from '../RmaLines/actions';
import { detailsOf } from './details';
import { DELETE_REQUEST_QUERY, LINES_QUERY } from './queries';
import { rmaDetailsSlice, types } from './slice';

const logger = new Logger('DetailsRMA');
export const counted = countedBy(rmaDetailsSlice, (result) => types.LOADING({ result }), logger);

async function readLinesState(requestId: string) {
  const [state] = await DataAccess.sql.fetchDataFromLocalStorage<Record<'hasWaitService' | 'isShipped', number | null>>(
    LINES_QUERY,
    [requestId],
  );
  return { HasAnyWaitService: Boolean(state?.hasWaitService), AllPartsShipped: Boolean(state?.isShipped) };
}

const fail = (text: string) => types.ERROR({ result: [t(text)] });

/** Reads the RMA. If it has got its real number since the screen was opened, the correlation id finds it. */
export const getRmaDetails = (requestId: string, correlationId?: string): AppThunk<Promise<unknown>> =>
  counted(async (dispatch) => {
    dispatch(types.ERROR({ result: [] }));
    try {
      const rma = await getSingleRma(requestId, correlationId);
      if (!rma?.RequestId) {
        dispatch(fail('RmaDetails.Error.RmaRemoved'));
        return;
      }
      const shipTo = await readDeliveryAddress(rma.RequestId);
      const lines = await readLinesState(rma.RequestId);
      dispatch(types.GET_RMA_DETAILS_SUCCESS({ Data: detailsOf({ rma, shipTo, lines }) }));
      await dispatch(renderLines(rma.RequestId));
    } catch (error) {
      logger.error(error);
      dispatch(fail('RmaDetails.Error.NotRead'));
    }
  });

export const pickUpRequest =
  (requestId: string, navigation: Navigation): AppThunk =>
  (dispatch) =>
    navigation.navigate('PickupRMA', {
      rmaId: [requestId],
      menuSubsectionParams: paramsOf<'DetailsRma'>(navigation).menuSubsectionParams,
      doWhenSaving: () => dispatch(types.PICK_UP_REQUEST()),
    });

/** Removes a refused order from the user's list. The server does not know it, and need not be told. */
export const deleteRequest = (requestId: string, navigation: Navigation): AppThunk<Promise<unknown>> =>
  counted(async () => {
    const isDeleted = { sql: DELETE_REQUEST_QUERY, parameters: [String(requestId)] };
    try {
      await writeRows([isDeleted, ...forgetFormsWith(correctionsOf(requestId))]);
      await Dispatcher.forgetSettled();
      if (navigation.isFocused()) navigation.goBack();
      else tellOfServerChange();
    } catch (error) {
      logger.error(error);
      CustomModal({ title: t('RmaDetails.Delete'), content: t('RmaDetails.DeleteModalErrorContent') });
    }
  });

/** Opens the form with a refused order, so that the user can correct it. The new order will replace it. */
export const resubmitRequest =
  (baseRequestId: string, navigation: Navigation): AppThunk =>
  (_dispatch, getState) => {
    if (isOrderedAgain(baseRequestId)) {
      CustomModal({ title: t('RmaDetails.RmaResubmit'), content: t('RmaDetails.OrderedAgain') });
      return;
    }
    navigation.navigate('NewRma', { baseRequestId, baseRequestObject: sliceOf(getState(), rmaDetailsSlice).Data });
  };
