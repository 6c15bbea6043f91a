import { getStore } from '../../../base/holders/storeHolder';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { CustomModal } from '../../../components/ModalWindow';
import type { WizardApp } from '../download';
import {
  chooseEdition,
  goNextApp,
  installApp,
  isFromStore,
  nextInitStep,
  openAppInGooglePlay,
  setStep,
  skipWizard,
} from './actions';
import { type AppsWizardState, currentAppOf, type StepName } from './slice';

export interface StepButton {
  readonly text: string;
  readonly action: () => AppThunk<unknown>;
}

export interface AppsWizardStep {
  readonly information: string;
  readonly primaryButton?: StepButton;
  readonly secondaryButton?: StepButton;
  readonly warningInfo?: string;
}

const MEGABYTE = 1024 * 1024;
const megabytes = (bytes: number | string): number => Math.ceil(Number(bytes) / MEGABYTE);

const button = (key: string, action: StepButton['action']): StepButton => ({ text: t(key), action });
const to = (step: StepName) => () => setStep(step);
const SKIP = () => button('AppsWizard.SkipApp', goNextApp);

/** Asks whether to repeat the download or only the installation: the package may be damaged. */
const askWhatToRepeat = (): AppThunk => (dispatch) =>
  CustomModal({
    title: t('AppsWizard.ReinstallationModalTitle'),
    content: t('AppsWizard.ReinstallationModalInfo'),
    buttons: [
      {
        text: t('AppsWizard.ReinstallationModalRedownloadBtn'),
        onPress: () => dispatch(setStep('downloadInProgress')),
      },
      { text: t('AppsWizard.ReinstallationModalReinstallBtn'), onPress: () => dispatch(setStep('downloadFinished')) },
    ],
  });

/** The steps for the whole run, before and after those of the apps. */
function generalStep(step: StepName | undefined, state: AppsWizardState): AppsWizardStep | undefined {
  const yes = button('Commons.Yes', nextInitStep);
  const no = button('Commons.No', skipWizard);
  const close = button('Commons.Close', skipWizard);
  switch (step) {
    case 'welcome': {
      const MODULE_NAME = getStore()?.getState().commonDataState.currentModuleInfo.moduleName;
      return { information: t('AppsWizard.Step0Info', { MODULE_NAME }), primaryButton: yes, secondaryButton: no };
    }
    case 'launchNotInstalled': {
      const APP_NAME = state.apps[0]?.nameShort;
      const information = t('AppsWizard.StepLaunchNotInstalledApplication', { APP_NAME });
      return { information, primaryButton: yes, secondaryButton: no };
    }
    case 'editionChoice':
      return {
        information: t('AppsWizard.Apps.QUORIN.QuorinAndEQuorinExceptionMessage'),
        primaryButton: { text: 'Skip Both', action: () => chooseEdition() },
      };
    case 'noInternet':
      return { information: t('AppsWizard.NoInternetConnectionInfo'), primaryButton: close };
    case 'error':
      return { information: state.failure, primaryButton: close };
    default:
      return undefined;
  }
}

function spaceWarning({ nameShort: APP_NAME, requiredSpaceToInstall }: WizardApp): string | undefined {
  if (!requiredSpaceToInstall) return undefined;
  const STORAGE_TYPE = t('AppsWizard.InternalStorage');
  return t('AppsWizard.RequiredSpaceWarningText', { APP_NAME, SIZE: megabytes(requiredSpaceToInstall), STORAGE_TYPE });
}

function downloadQuestion(app: WizardApp): AppsWizardStep {
  const { nameShort: APP_NAME, apkSize } = app;
  if (isFromStore(app)) {
    return {
      information: t('AppsWizard.AppFromGooglePlayStoreInfo', { APP_NAME }),
      primaryButton: button('AppsWizard.OpenInGooglePlay', () => openAppInGooglePlay(app)),
      secondaryButton: button('AppsWizard.SkipApp', skipWizard),
    };
  }
  return {
    information: apkSize
      ? t('AppsWizard.Step2Info', { APP_NAME, APK_SIZE: megabytes(apkSize) })
      : t('AppsWizard.Step2InfoWithoutApkSize', { APP_NAME }),
    warningInfo: spaceWarning(app),
    primaryButton: button('Commons.Yes', to('downloadInProgress')),
    secondaryButton: SKIP(),
  };
}

function appStep(step: StepName | undefined, app: WizardApp): AppsWizardStep | undefined {
  const { nameShort: APP_NAME, description: APP_DESCRIPTION } = app;
  switch (step) {
    case 'appDescription':
      return {
        information: t('AppsWizard.Step1Info', { APP_NAME, APP_DESCRIPTION }),
        primaryButton: button('Commons.Next', to('askToDownload')),
        secondaryButton: SKIP(),
      };
    case 'askToDownload':
      return downloadQuestion(app);
    case 'downloadInProgress':
      return {
        information: t('AppsWizard.Step3Info', { APP_NAME }),
        primaryButton: button('Commons.Cancel', goNextApp),
      };
    case 'downloadFinished':
      return {
        information: t('AppsWizard.Step4Info', { APP_NAME, MODULE_NAME: 'Fenmore 2.0' }),
        warningInfo: spaceWarning(app),
        primaryButton: button('AppsWizard.Install', () => installApp(app)),
        secondaryButton: SKIP(),
      };
    case 'stepAppNotInstalledCorrectly':
      return {
        information: t('AppsWizard.AppNotInstalledCorrectly', { APP_NAME }),
        primaryButton: button('Commons.Yes', isFromStore(app) ? to('appDescription') : askWhatToRepeat),
        secondaryButton: SKIP(),
      };
    default:
      return undefined;
  }
}

/** What the user reads and can press on this step. */
export function currentStepOf(state: AppsWizardState): AppsWizardStep | undefined {
  const app = currentAppOf(state);
  return generalStep(state.currentStep, state) ?? (app && appStep(state.currentStep, app));
}

/** The steps of an app with their labels, in the order in which the indicator shows them. */
export const listedSteps = (app: WizardApp): readonly (readonly [step: StepName, label: string])[] =>
  isFromStore(app)
    ? [
        ['appDescription', 'Info'],
        ['askToDownload', 'Google Play'],
      ]
    : [
        ['appDescription', 'Info'],
        ['askToDownload', 'Download'],
        ['downloadInProgress', 'Downloading'],
        ['downloadFinished', 'Install'],
      ];
