import { capabilityOf } from '../../base/capabilities/model';
import type { NavigationOptions } from '../../base/navigation';
import type { SliceReducer } from '../../base/store';
import { AutocompleteInputFeature } from '../../components/AutocompleteInput';
import { BarCodeScannerFeature } from '../../components/BarCodeScanner';
import { modalWindowSlice } from '../../components/ModalWindow';
import { AppsWizardFeature } from '../companionApps/wizard';
import { commonDataState } from '../frame/session';
import { enTranslations } from '../frame/texts';
import { AboutFeature } from '../shell/about';
import { headerNotificationSlice } from '../shell/header';
import { PushNotificationsScreenFeature } from '../shell/inbox';
import { MainFeature } from '../shell/main';
import { popupNotificationSlice } from '../shell/popups';
import { WebviewFeature } from '../shell/webview';
import { FirstAppRunFeature } from '../signIn/firstRun';
import { LoadingViewFeature } from '../signIn/loading';
import { LoginFeature } from '../signIn/login';
import { DevToolsViewFeature } from '../support/devTools';
import { EmergencyContactFeature } from '../support/emergencyContact';
import { FeedbackFeature } from '../support/feedback';
import { HowToGetAccessFeature } from '../support/howToGetAccess';
import { VectorIconsViewerFeature } from '../support/iconsViewer';
import { LanguageExportFeature } from '../support/languageExport';
import { LoggerViewFeature } from '../support/loggerView';
import { ModulesListFeature } from '../support/modulesList';
import { DispatcherSyncQueueFeature } from '../support/queueScreen';
import { ReportProblemFeature } from '../support/reportProblem';
import { SettingsViewFeature } from '../support/settings';
import { syncErrors } from '../support/syncErrors';

const shared = [commonDataState, modalWindowSlice, headerNotificationSlice, popupNotificationSlice];

/** The slices that the whole app reads. */
export const coreSharedReducers: Readonly<Record<string, SliceReducer>> = Object.fromEntries(
  shared.map(({ NAME, reducer }) => [NAME, reducer]),
);

const navigationOptions = (): NavigationOptions => ({ drawerLockMode: 'locked-closed' });

const { ForcedModuleSwitchScreen } = ModulesListFeature;
const { LockedFeedbackScreen } = FeedbackFeature;

/** What every user has: the screens of the frame, the shared slices and the core texts. */
export const CoreCapability = capabilityOf({
  // The first is the app's first screen.
  screens: {
    LoadingView: { ...LoadingViewFeature, View: LoadingViewFeature.Screen, navigationOptions },
    Login: { ...LoginFeature, navigationOptions },
    FirstAppRunView: { ...FirstAppRunFeature, navigationOptions },
    Main: { View: MainFeature.View },
    MenuSubsection: { View: MainFeature.SubsectionView },
    About: AboutFeature,
    ModulesListScreen: ModulesListFeature,
    ForcedModuleSwitchScreen: { ...ForcedModuleSwitchScreen, View: ForcedModuleSwitchScreen.screen },
    SettingsView: SettingsViewFeature,
    FeedbackView: FeedbackFeature,
    LockedFeedbackView: { ...LockedFeedbackScreen, View: LockedFeedbackScreen.screen },
    LoggerView: LoggerViewFeature,
    BarCodeScanner: BarCodeScannerFeature,
    Webview: { View: WebviewFeature.View },
    SyncErrorsList: syncErrors.syncErrorsList,
    SyncErrorsDetails: syncErrors.syncErrorsDetails,
    AutocompleteInput: AutocompleteInputFeature,
    DispatcherSyncQueue: DispatcherSyncQueueFeature,
    DevToolsView: DevToolsViewFeature,
    AppsWizard: AppsWizardFeature,
    ReportProblemScreen: ReportProblemFeature,
    HowToGetAccessScreen: HowToGetAccessFeature,
    EmergencyContactScreen: EmergencyContactFeature,
    PushNotificationsScreen: PushNotificationsScreenFeature,
    LanguageExportScreen: LanguageExportFeature,
    VectorIconsViewerScreen: VectorIconsViewerFeature,
  },
  slices: shared,
  texts: [enTranslations],
});
