import { Logger } from '../../../base/log/Logger';
import { type AppThunk, sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { askUser } from '../../../components/ModalWindow/askUser';
import { Dispatcher } from '../../data/dispatcher';
import { findOwnOperations } from '../../data/dispatcher/ObjectStorage';
import { wrapAction } from '../../frame/actions/ActionWrapper';
import { dispatcherSyncQueueSlice, type ListedOperation, types } from './slice';

const logger = new Logger('DispatcherSyncQueue');

const TIME = { hour: 'numeric', minute: 'numeric', second: 'numeric' } as const;

/** Writes a moment by the clock of the phone. Make a new one for each reading: it keeps its time zone. */
function makeClock() {
  // On phones it takes long to make these, and `toLocaleDateString` would do so for each row.
  const day = new Intl.DateTimeFormat();
  const time = new Intl.DateTimeFormat(undefined, TIME);
  return (moment: number) => `${day.format(moment)} ${time.format(moment)}`;
}

/** Reads only the signed-in user's changes: others may use this phone, too, and changes hold names and addresses. */
async function readQueue(): Promise<readonly ListedOperation[]> {
  const operations = await findOwnOperations();
  const write = makeClock();
  return operations.toReversed().map((operation) => ({ ...operation, op_timestamp: write(operation.op_timestamp) }));
}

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
