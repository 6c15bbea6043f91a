import { Logger } from '../../../base/log/Logger';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { doWhenOnline } from '../../../base/utils/CallbackUtil';
import { CustomModal } from '../../../components/ModalWindow';
import { askUser } from '../../../components/ModalWindow/askUser';
import { reinitialize } from '../../signIn/online/reinitializeAction';
import { restartWithAutologinWhenPossible } from '../../signIn/restart';

const log = new Logger('SettingsViewActions');

const TEXTS = 'SettingsView.Sections.Reinitialize';

/** Asks before the phone is emptied and set up anew; `initRequired` says that the server wants it. */
export const initialization =
  (initRequired = false): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const dialog = `${TEXTS}.${initRequired ? 'ForcedReinitializeDialog' : 'ReinitializeDialog'}`;
    const ask = () =>
      askUser({
        title: `${dialog}Title`,
        content: `${dialog}Message`,
        onNo: () => log.debug('Reinitialization cancelled.'),
        onYes: () => {
          log.debug('Reinitialization confirmed');
          dispatch(reinitialize())
            .then(() => restartWithAutologinWhenPossible(getState))
            .catch((error) => log.error(error));
        },
      });
    const refuse = () =>
      CustomModal({
        title: t(`${TEXTS}.ReinitializeNoInternetDialogTitle`),
        content: t(`${TEXTS}.ReinitializeNoInternetDialogMessage`),
        buttons: [{ text: t('Commons.Close') }],
      });
    return doWhenOnline<void>(ask, refuse);
  };
