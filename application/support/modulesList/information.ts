import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { CustomModal } from '../../../components/ModalWindow';
import { deviceInformation } from '../../../device/info';
import {
  type AvailableApplication,
  type CodePackage,
  CodePushService,
  getApplicationForDeploymentKey,
  packageVersion,
} from '../../data/modules';
import { log } from './common';
import { modulesListUiActions } from './messages';
import { confirmReinitialization } from './reinitialization';
import type { DeploymentOption } from './slice';

const { toggleSpinner } = modulesListUiActions;

interface Known {
  readonly module?: AvailableApplication;
  readonly pkg?: CodePackage;
}

async function look(option: DeploymentOption): Promise<Known> {
  try {
    const module = await getApplicationForDeploymentKey(option.key ?? '');
    return { module, pkg: await CodePushService.getPackageInfo(option) };
  } catch (error) {
    log.error(error);
    return {};
  }
}

function describe(option: DeploymentOption, { module, pkg }: Known): string {
  const description = module?.description ?? '';
  const text = (update: string, version: string) => t('CodePush.AppInfoDialogText', { description, update, version });
  if (pkg) return text(pkg.description, packageVersion(pkg.appVersion || deviceInformation.appVersion, pkg.label));
  // The module runs the code that the app was installed with.
  if (option.downloaded) return text('', deviceInformation.appVersion);
  const unavailable = t('CodePush.AppInfoDialogUnavailable');
  return description ? text(unavailable, '') : unavailable;
}

/** Shows what is known about a module, and offers a new database. So does a long press, which is easily missed. */
export const displayInfo =
  (option: DeploymentOption): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(toggleSpinner(true, t('CodePush.AppInfoFetch')));
    const known = await look(option);
    dispatch(toggleSpinner(false, ''));

    const name = known.module?.name ?? option.name;
    const missing = option.haveDb ? '' : `\n${t('CodePush.DbNotExist', { name })}`;
    const reinitialize = {
      text: t('CodePush.Reinitialize'),
      onPress: () => dispatch(confirmReinitialization(option)),
      // Do not close this window: the question replaces it.
      closeModalOnPress: false,
    };
    CustomModal({
      title: t('CodePush.AppInfoDialogTitle', { name }),
      content: describe(option, known) + missing,
      buttons: [{ text: t('Commons.Cancel') }, ...(option.haveDb ? [reinitialize] : [])],
    });
  };
