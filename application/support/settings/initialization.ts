import { Logger } from '../../../base/log/Logger';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { doWhenOnline } from '../../../base/utils/CallbackUtil';
import { CustomModal } from '../../../components/ModalWindow';
import { askUser } from '../../../components/ModalWindow/askUser';
import { countOperationsInQueue } from '../../data/dispatcher/ObjectStorage';
import { reinitialize } from '../../signIn/online/reinitializeAction';
import { restartWithAutologinWhenPossible } from '../../signIn/restart';
import { counted, log } from './actions';

const TEXTS = 'SettingsView.Sections.Reinitialize';

/**
 * Users with unsent changes also read that these are not lost. Whoever is asked by the server did not come to erase
 * anything, and reads what will be lost.
 */
async function questionOf(dialog: string, initRequired: boolean): Promise<string> {
  const waiting = await countOperationsInQueue().catch((error) => {
    log.warn(error);
    return 0;
  });
  return [
    t(`${dialog}Message`),
    ...(initRequired ? [t(`${TEXTS}.BegunFormsAreLost`)] : []),
    ...(waiting ? [t(`${TEXTS}.UnsentChangesAreKept`)] : []),
  ].join('\n\n');
}

const begin = (): AppThunk<Promise<unknown>> =>
  counted(async (dispatch, getState) => {
    await dispatch(reinitialize());
    await restartWithAutologinWhenPossible(getState);
  }, Logger.formatErrorLog);

/** Asks first, then empties the phone and sets it up anew. `initRequired` means that the server wants this. */
export const initialization =
  (initRequired = false): AppThunk<Promise<void>> =>
  (dispatch) => {
    const dialog = `${TEXTS}.${initRequired ? 'ForcedReinitializeDialog' : 'ReinitializeDialog'}`;
    const ask = async () =>
      askUser({
        title: `${dialog}Title`,
        content: await questionOf(dialog, initRequired),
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
