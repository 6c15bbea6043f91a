import { Locale } from '../../../base/capabilities/model';
import { About } from './sections/About';
import { AppsWizard } from './sections/AppsWizard';
import { BarCodeScanner } from './sections/BarCodeScanner';
import { CodePush } from './sections/CodePush';
import { Commons } from './sections/Commons';
import { CpriView } from './sections/CpriView';
import { DatabaseReinitialization } from './sections/DatabaseReinitialization';
import { DefaultModuleHomeScreenDescription } from './sections/DefaultModuleHomeScreenDescription';
import { DispatcherSyncQueue } from './sections/DispatcherSyncQueue';
import { EmergencyContactScreen } from './sections/EmergencyContactScreen';
import { FeedbackView } from './sections/FeedbackView';
import { FirstAppRun } from './sections/FirstAppRun';
import { Header } from './sections/Header';
import { HowToGetAccessScreen } from './sections/HowToGetAccessScreen';
import { InternetConnection } from './sections/InternetConnection';
import { LanguageExport } from './sections/LanguageExport';
import { LoadingView } from './sections/LoadingView';
import { LoggerView } from './sections/LoggerView';
import { Login } from './sections/Login';
import { ManagementCockpit } from './sections/ManagementCockpit';
import { Menu } from './sections/Menu';
import { MultiPickerDropDown } from './sections/MultiPickerDropDown';
import { PopupNotificationView } from './sections/PopupNotificationView';
import { PushNotificationsScreen } from './sections/PushNotificationsScreen';
import { ReportProblemScreen } from './sections/ReportProblemScreen';
import { Reports } from './sections/Reports';
import { SettingsView } from './sections/SettingsView';
import { SyncErrors } from './sections/SyncErrors';
import { Validators } from './sections/Validators';

/** The English texts of the frame, the kit and the core screens. */
export const enTranslations = {
  Commons,
  Validators,
  Login,
  Menu,
  ManagementCockpit,
  Reports,
  CodePush,
  DispatcherSyncQueue,
  InternetConnection,
  About,
  FirstAppRun,
  BarCodeScanner,
  DefaultModuleHomeScreenDescription,
  LoggerView,
  SettingsView,
  AppsWizard,
  FeedbackView,
  CpriView,
  LoadingView,
  SyncErrors,
  MultiPickerDropDown,
  DatabaseReinitialization,
  ReportProblemScreen,
  HowToGetAccessScreen,
  EmergencyContactScreen,
  Header,
  PopupNotificationView,
  PushNotificationsScreen,
  LanguageExport,
};

export const coreLocales = [new Locale('en', enTranslations)];
