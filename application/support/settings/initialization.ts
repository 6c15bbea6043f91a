import { Logger } from '../../../base/log/Logger';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { doWhenOnline } from '../../../base/utils/CallbackUtil';
import { CustomModal } from '../../../components/ModalWindow';
import { askUser } from '../../../components/ModalWindow/askUser';
import { countOperationsInQueue } from '../../data/dispatcher/ObjectStorage';
import { wrapAction } from '../../frame/actions/ActionWrapper';
import { reinitialize } from '../../signIn/online/reinitializeAction';
import { restartWithAutologinWhenPossible } from '../../signIn/restart';
import { counter, log } from './actions';

const TEXTS = 'SettingsView.Sections.Reinitialize';

/** Whoever has not sent everything yet reads that it is not lost. */
async function questionOf(dialog: string): Promise<string> {
  const waiting = await countOperationsInQueue().catch((error) => {
    log.warn(error);
    return 0;
  });
  return [`${dialog}Message`, ...(waiting ? [`${TEXTS}.UnsentChangesAreKept`] : [])].map((key) => t(key)).join('\n\n');
}

const begin = (): AppThunk<Promise<unknown>> =>
  wrapAction(async (dispatch, getState) => {
    await dispatch(reinitialize());
    await restartWithAutologinWhenPossible(getState);
  }, log)
    .withLoadingState(counter)
    .onExceptionWithErrorNotification(Logger.formatErrorLog)
    .toAction();

/** Asks before the phone is emptied and set up anew; `initRequired` says that the server wants it. */
export const initialization =
  (initRequired = false): AppThunk<Promise<void>> =>
  (dispatch) => {
    const dialog = `${TEXTS}.${initRequired ? 'ForcedReinitializeDialog' : 'ReinitializeDialog'}`;
    const ask = async () =>
      askUser({
        title: `${dialog}Title`,
        content: await questionOf(dialog),
        onNo: () => log.debug('Reinitialization cancelled.'),
        onYes: () => {
          log.debug('Reinitialization confirmed');
          void dispatch(begin());
        },
      });
    const refuse = () =>
      CustomModal({
        title: t(`${TEXTS}.ReinitializeNoInternetDialogTitle`),
        content: t(`${TEXTS}.ReinitializeNoInternetDialogMessage`),
        buttons: [
          {
            text: t('Commons.Close'),
            onPress: () => log.debug('No Internet connection - reinitialization not possible'),
          },
        ],
      });
    return doWhenOnline<void>(ask, refuse);
  };
