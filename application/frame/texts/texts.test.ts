import { enTranslations } from '.';

const countTexts = (node: object | string): number =>
  typeof node === 'string' ? 1 : Object.values(node).reduce((sum: number, inner) => sum + countTexts(inner), 0);

// The language export hands every text to the translators, so none may get lost between releases. New ones may come.
test.each([
  ['Commons', 85],
  ['Validators', 11],
  ['Login', 61],
  ['Menu', 46],
  ['Reports', 14],
  ['CodePush', 57],
  ['DispatcherSyncQueue', 5],
  ['InternetConnection', 9],
  ['About', 15],
  ['FirstAppRun', 28],
  ['BarCodeScanner', 1],
  ['DefaultModuleHomeScreenDescription', 3],
  ['LoggerView', 6],
  ['SettingsView', 47],
  ['AppsWizard', 47],
  ['FeedbackView', 20],
  ['CpriView', 6],
  ['LoadingView', 4],
  ['SyncErrors', 13],
  ['MultiPickerDropDown', 4],
  ['DatabaseReinitialization', 4],
  ['ReportProblemScreen', 18],
  ['HowToGetAccessScreen', 9],
  ['EmergencyContactScreen', 5],
  ['Header', 2],
  ['PopupNotificationView', 1],
  ['PushNotificationsScreen', 4],
  ['LanguageExport', 5],
] as const)('%s keeps its %d texts', (section, count) => {
  expect(countTexts(enTranslations[section])).toBeGreaterThanOrEqual(count);
});
