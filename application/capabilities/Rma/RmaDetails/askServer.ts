import { Logger } from '../../../../base/log/Logger';
import type { Navigation } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { CustomModal, FILLED } from '../../../../components/ModalWindow';
import { newUuid } from '../../../../device/random';
import { ErrorHandlerDescriptor } from '../../../data/dispatcher';
import { getActiveModuleInstanceId } from '../../../data/modules';
import { tellOfServerChange } from '../../../data/serverChanges';
import type { SavedLoggedUser } from '../../../signIn/storedUser';
import { getCurrentDate, getFsmUserAsync } from '../core/RmaManager';
import { getRmaStatusAsync } from '../core/RmaStatus';
import { insertRequestEvent } from '../core/requestEvent';
import { REQUEST_EVENTS_TYPES, REQUEST_STATUS } from '../core/rmaConstants';
import { FORMS, submitChange } from '../core/submitChange';
import { takeBackWish } from '../core/takeBackWish';
import { counted } from './actions';
import { isUnknownToServer } from './details';
import { rmaDetailsSlice, types } from './slice';

const logger = new Logger('DetailsRMA');

interface Kind {
  readonly buttonId: 'RequestChange' | 'RequestCancel';
  readonly type: (typeof REQUEST_EVENTS_TYPES)['CHANGE' | 'CANCEL'];
  /** The keys of its texts begin with this. */
  readonly texts: 'RmaDetails.RequestRMAChange' | 'RmaDetails.RequestRMACancellation';
}

interface Wish {
  readonly requestId: string;
  readonly correlationId: string;
  readonly now: string;
  readonly user: SavedLoggedUser;
}

/** The names are the server's. */
const frameOf = ({ buttonId }: Kind, { requestId, correlationId, now, user }: Wish, ModuleInstanceId: string) => ({
  formId: FORMS.CHANGE_OR_CANCEL,
  buttonId,
  content: {
    region: user.region,
    requestId: Number.parseInt(requestId, 10),
    correlationId,
    createdBy: user.personId,
  },
  created: now,
  MCorrelationId: newUuid(),
  MTransactionId: newUuid(),
  ModuleInstanceId,
  signum: user.signum,
});

const tell = (title: string, content: string) =>
  CustomModal({ title: t(title), content: t(content), buttons: [{ text: 'OK', ...FILLED }] });

/** Shows the request at once, as on an open RMA. The user can then ask for nothing else until the server answers. */
const showStatus =
  (RequestId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const RmaStatusObject = await getRmaStatusAsync({ RequestId, Status: REQUEST_STATUS.Open });
    dispatch(types.UPDATE_REQUEST_STATUS({ Status: RmaStatusObject.toString(), RmaStatusObject }));
  };

/** Asks the maker for a change or a cancellation. The phone keeps the request until the server has it. */
const ask =
  (kind: Kind) =>
  (requestId: string, navigation: Navigation): AppThunk<Promise<unknown>> =>
    counted(async (dispatch, getState) => {
      const { MCorrelationId } = sliceOf(getState(), rmaDetailsSlice).Data;
      try {
        // The server will give this RMA another number, and would not find it by this one.
        if (isUnknownToServer(requestId)) throw new Error(`No server knows the RMA ${requestId} yet`);
        const wish = { requestId, correlationId: newUuid(), now: getCurrentDate(), user: await getFsmUserAsync() };
        await submitChange({
          frame: frameOf(kind, wish, await getActiveModuleInstanceId()),
          descriptor: new ErrorHandlerDescriptor(
            'request',
            'content.requestId',
            'request_id',
            false,
            takeBackWish(wish.correlationId),
          ),
          record: MCorrelationId || requestId,
          statements: [
            insertRequestEvent({ ...wish, type: kind.type, sequence: -Date.now(), personId: wish.user.personId }),
          ],
        });
        tell(`${kind.texts}AlertTitle`, `${kind.texts}AlertContent`);
        if (!navigation.isFocused()) tellOfServerChange();
        await dispatch(showStatus(requestId)).catch((error) => logger.error(error));
      } catch (error) {
        logger.error(error);
        tell(`${kind.texts}ErrorTitle`, `${kind.texts}ErrorContent`);
      }
    });

export const changeRequestEvent = ask({
  buttonId: 'RequestChange',
  type: REQUEST_EVENTS_TYPES.CHANGE,
  texts: 'RmaDetails.RequestRMAChange',
});

export const cancelRequestEvent = ask({
  buttonId: 'RequestCancel',
  type: REQUEST_EVENTS_TYPES.CANCEL,
  texts: 'RmaDetails.RequestRMACancellation',
});
