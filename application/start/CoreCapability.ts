import { capabilityOf } from '../../base/capabilities/model';
import { AutocompleteInputFeature } from '../../components/AutocompleteInput';
import { BarCodeScannerFeature } from '../../components/BarCodeScanner';
import { AppsWizardFeature } from '../companionApps/wizard';
import { AboutFeature } from '../shell/about';
import { PushNotificationsScreenFeature } from '../shell/inbox';
import { MainFeature } from '../shell/main';
import { WebviewFeature } from '../shell/webview';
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

const { ForcedModuleSwitchScreen } = ModulesListFeature;
const { LockedFeedbackScreen } = FeedbackFeature;

/** The screens that every signed-in user has. */
export const CoreCapability = capabilityOf({
  screens: {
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
});
