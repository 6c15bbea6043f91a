import { Logger } from '../../../base/log/Logger';
import { type AppThunk, sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { askUser } from '../../../components/ModalWindow/askUser';
import { Dispatcher, type QueuedOperation } from '../../data/dispatcher';
import { findOwnOperations } from '../../data/dispatcher/ObjectStorage';
import { wrapAction } from '../../frame/actions/ActionWrapper';
import { dispatcherSyncQueueSlice, type ListedOperation, types } from './slice';

const logger = new Logger('DispatcherSyncQueue');

function listed(operation: QueuedOperation): ListedOperation {
  const queued = new Date(operation.op_timestamp);
  return { ...operation, op_timestamp: `${queued.toLocaleDateString()} ${queued.toLocaleTimeString()}` };
}

/** Reads only the signed-in user's changes: others may use this phone, too, and changes hold names and addresses. */
const readQueue = async (): Promise<readonly ListedOperation[]> => (await findOwnOperations()).toReversed().map(listed);

const show = (elements: readonly ListedOperation[]) =>
  types.RENDER({ elements, syncStatus: Dispatcher.isActive() ? 'Active' : 'Stopped' });

/** Does the work, then lists the queue. If something fails the user reads so, and the rows stay. */
const listAfter = (work?: () => Promise<unknown>): AppThunk<Promise<unknown>> =>
  wrapAction(async (dispatch, getState) => {
    dispatch(types.RELOAD());
    try {
      await work?.();
      dispatch(show(await readQueue()));
    } catch (error) {
      dispatch(show(await readQueue().catch(() => sliceOf(getState(), dispatcherSyncQueueSlice).elements)));
      throw error;
    }
  }, logger)
    .onExceptionWithErrorNotification()
    .toAction();

export const reload = () => listAfter();

export const clearSyncQueue = (all: boolean) => listAfter(() => Dispatcher.clearQueue(all));

/** Asks before it clears the queue, and says how many changes have never reached the server. */
export const askToClear = (): AppThunk<Promise<void>> => async (dispatch) => {
  const unsent = await Dispatcher.countUnsent();
  const content = [
    ...(unsent > 0 ? [t('DispatcherSyncQueue.ClearUnsent', { unsent })] : []),
    t('DispatcherSyncQueue.ClearQuestion'),
  ];
  askUser({
    title: 'DispatcherSyncQueue.Clear',
    content: content.join('\n\n'),
    onYes: () => dispatch(clearSyncQueue(true)),
  });
};

/** Empties the list, so that the next user does not see it. */
export const forget = () => types.RENDER({ elements: [], syncStatus: '' });
