import { Capability, type FeatureBundle, Reducer, Route } from '../../base/capabilities/model';
import type { NavigationOptions } from '../../base/navigation';
import type { SliceReducer } from '../../base/store';
import { AutocompleteInputFeature } from '../../components/AutocompleteInput';
import { BarCodeScannerFeature } from '../../components/BarCodeScanner';
import { modalWindowSlice } from '../../components/ModalWindow';
import { AppsWizardFeature } from '../companionApps/wizard';
import { commonDataState } from '../frame/session';
import { coreLocales } from '../frame/texts';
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

/** The slices that the whole app reads. */
export const coreSharedSlices = {
  commonDataState,
  modalWindow: modalWindowSlice,
  headerNotification: headerNotificationSlice,
  popupNotification: popupNotificationSlice,
};

export const coreSharedReducers: Readonly<Record<string, SliceReducer>> = Object.fromEntries(
  Object.values(coreSharedSlices).map(({ NAME, reducer }) => [NAME, reducer]),
);

const screenSlices: readonly Pick<FeatureBundle, 'NAME' | 'reducer'>[] = [
  LoadingViewFeature,
  LoginFeature,
  FirstAppRunFeature,
  AboutFeature,
  ModulesListFeature,
  SettingsViewFeature,
  FeedbackFeature,
  BarCodeScannerFeature,
  syncErrors.syncErrorsList,
  syncErrors.syncErrorsDetails,
  AutocompleteInputFeature,
  DispatcherSyncQueueFeature,
  DevToolsViewFeature,
  AppsWizardFeature,
  ReportProblemFeature,
  HowToGetAccessFeature,
  EmergencyContactFeature,
  PushNotificationsScreenFeature,
  LanguageExportFeature,
  VectorIconsViewerFeature,
];

const drawerLocked = (): NavigationOptions => ({ drawerLockMode: 'locked-closed' });

const { ForcedModuleSwitchScreen } = ModulesListFeature;
const { LockedFeedbackScreen } = FeedbackFeature;

// The first route is the app's first screen.
const routes = [
  new Route('LoadingView', LoadingViewFeature.Screen, drawerLocked),
  new Route('Login', LoginFeature.View, drawerLocked),
  new Route('FirstAppRunView', FirstAppRunFeature.View, drawerLocked),
  new Route('Main', MainFeature.View),
  new Route('MenuSubsection', MainFeature.SubsectionView),
  new Route('About', AboutFeature.View),
  new Route('ModulesListScreen', ModulesListFeature.View),
  new Route('ForcedModuleSwitchScreen', ForcedModuleSwitchScreen.screen, ForcedModuleSwitchScreen.navigationOptions),
  new Route('SettingsView', SettingsViewFeature.View),
  new Route('FeedbackView', FeedbackFeature.View),
  new Route('LockedFeedbackView', LockedFeedbackScreen.screen, LockedFeedbackScreen.navigationOptions),
  new Route('LoggerView', LoggerViewFeature.View),
  new Route('BarCodeScanner', BarCodeScannerFeature.View),
  new Route('Webview', WebviewFeature.View),
  new Route('SyncErrorsList', syncErrors.syncErrorsList.View),
  new Route('SyncErrorsDetails', syncErrors.syncErrorsDetails.View),
  new Route('AutocompleteInput', AutocompleteInputFeature.View),
  new Route('DispatcherSyncQueue', DispatcherSyncQueueFeature.View),
  new Route('DevToolsView', DevToolsViewFeature.View),
  new Route('AppsWizard', AppsWizardFeature.View),
  new Route('ReportProblemScreen', ReportProblemFeature.View),
  new Route('HowToGetAccessScreen', HowToGetAccessFeature.View),
  new Route('EmergencyContactScreen', EmergencyContactFeature.View),
  new Route('PushNotificationsScreen', PushNotificationsScreenFeature.View),
  new Route('LanguageExportScreen', LanguageExportFeature.View),
  new Route('VectorIconsViewerScreen', VectorIconsViewerFeature.View),
];

/** What every user has: the screens of the frame, the shared slices and the core texts. */
export const CoreCapability = new Capability(
  [
    ...screenSlices.map(({ NAME, reducer }) => new Reducer(NAME, reducer)),
    ...Object.entries(coreSharedReducers).map(([name, reducer]) => new Reducer(name, reducer)),
  ],
  routes,
  coreLocales,
);
