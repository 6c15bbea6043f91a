import type { MenuItem } from '../../../base/capabilities/MenuItem';
import { t } from '../../../base/texts';
import { companionAppsSection } from './companionAppsSection';
import { translateOrDefault } from './translateOrDefault';

/** The access group of the people who look after the app. */
const SUPPORT_GROUP = 'idm-7b1e05c8ae2f';
const SUPPORT_GUID = '84a3538d-a554-4d14-99de-6c176da04d91';

type Name = (key: string) => string;

const modules = (name: Name): MenuItem => ({
  VantorGuid: '0f87cfee-8f9d-4ad2-a76b-da6b02486226',
  sectionName: 'Modules',
  sectionTitle: name('Menu.CodePush'),
  sectionDescription: name('Menu.CodePushDescription'),
  sectionIcon: 'view-tiles1',
  sectionAccentColor: '#ff0000',
  sectionGradientColors: 'smallBlend3',
  routeName: 'ModulesListScreen',
  subsections: [],
});

const about = (name: Name): MenuItem => ({
  VantorGuid: '637813fa-5c29-423c-a7eb-6dda58c7f727',
  sectionName: 'About',
  sectionTitle: name('Menu.About'),
  sectionDescription: name('Menu.AboutDescription'),
  sectionIcon: 'info1',
  sectionAccentColor: '#88ba24',
  sectionGradientColors: 'smallBlend4',
  routeName: 'About',
  subsections: [],
});

export const buildCoreTiles = (): readonly MenuItem[] => [
  ...companionAppsSection(),
  modules(translateOrDefault),
  about(translateOrDefault),
];

const supportSubsections = (): readonly MenuItem[] => [
  {
    VantorGuid: '982387f0-63bf-4bb5-bfdc-438015f5eef8',
    title: t('ReportProblemScreen.Title'),
    routeName: 'ReportProblemScreen',
    sectionName: 'ReportProblem',
    params: { sectionName: 'ReportProblem', submenuIndex: 0 },
    mainScreen: false,
    items: [],
  },
  {
    VantorGuid: '30b4ca30-3aa1-4eda-a1e5-76029a48375f',
    title: t('HowToGetAccessScreen.Title'),
    routeName: 'HowToGetAccessScreen',
    sectionName: 'HowToGetAccess',
    params: { sectionName: 'HowToGetAccess', submenuIndex: 1 },
    mainScreen: false,
    items: [],
  },
  {
    VantorGuid: '5c0f1d0e-5f0b-4a53-9d6b-0d5f4d3b7a16',
    title: t('EmergencyContactScreen.Title'),
    routeName: 'EmergencyContactScreen',
    sectionName: 'EmergencyContact',
    params: { sectionName: 'EmergencyContact', submenuIndex: 2 },
    mainScreen: false,
    items: [],
  },
  {
    VantorGuid: 'c7e1f3a4-2b6d-4f58-9a0c-61d2be87f3c5',
    title: t('SyncErrors.List.Title'),
    routeName: 'SyncErrorsList',
    sectionName: 'SyncErrors',
    params: { sectionName: 'SyncErrors', submenuIndex: 3 },
    mainScreen: false,
    items: [],
  },
  {
    VantorGuid: '1d94b6e2-7c35-4a81-b2ef-0f8a53c6d971',
    title: t('DispatcherSyncQueue.title'),
    routeName: 'DispatcherSyncQueue',
    sectionName: 'DispatcherSyncQueue',
    params: { sectionName: 'DispatcherSyncQueue', submenuIndex: 4 },
    mainScreen: false,
    items: [],
  },
  {
    VantorGuid: '8e52c0d7-4b19-4f36-a6e8-93d7150fbc24',
    title: 'Dev Tools',
    routeName: 'DevToolsView',
    sectionName: 'DevTools',
    params: { sectionName: 'DevTools', submenuIndex: 5 },
    idmGroups: [SUPPORT_GROUP],
    mainScreen: false,
    items: [],
  },
];

const supportTools = (): readonly MenuItem[] => [
  {
    VantorGuid: 'f0b3e815-2779-4771-bb56-5144490f3104',
    sectionName: 'Application logs',
    sectionTitle: t('LoggerView.Title'),
    sectionDescription: t('LoggerView.Description'),
    sectionIcon: 'view-list1',
    routeName: 'LoggerView',
  },
  {
    VantorGuid: '0385b846-e20d-44e3-b192-324350e2266c',
    sectionName: t('LanguageExport.Title'),
    sectionTitle: t('LanguageExport.Title'),
    sectionDescription: t('LanguageExport.Description'),
    sectionIcon: 'language',
    routeName: 'LanguageExportScreen',
  },
  {
    VantorGuid: 'e5f70660-4208-438c-96c1-bfabc49c8cb1',
    sectionName: 'Vector Icons Viewer',
    sectionTitle: 'Vector Icons Viewer',
    sectionDescription: 'Vector Icons Viewer',
    sectionIcon: 'view-list1',
    routeName: 'VectorIconsViewerScreen',
  },
];

export const buildCoreDrawerItems = (): readonly MenuItem[] => [
  {
    VantorGuid: '26f3ac0b-6a0e-4909-9a7c-09908bfca194',
    sectionName: 'Push Notifications',
    sectionTitle: t('Menu.PushNotifications.Title'),
    sectionDescription: t('Menu.PushNotifications.Description'),
    sectionIcon: 'bell',
    sectionAccentColor: '#ff0000',
    sectionGradientColors: 'smallBlend3',
    routeName: 'PushNotificationsScreen',
    subsections: [],
  },
  modules(t),
  about(t),
  {
    VantorGuid: 'd31d12a0-c656-4136-974b-ac67da8d35bd',
    sectionName: 'Settings',
    sectionTitle: t('SettingsView.Title'),
    sectionDescription: t('SettingsView.Description'),
    sectionIcon: 'settings1',
    sectionAccentColor: '#01a9d4',
    sectionGradientColors: 'smallBlend4',
    routeName: 'SettingsView',
    subsections: [],
  },
  {
    VantorGuid: SUPPORT_GUID,
    sectionName: 'Support',
    sectionTitle: 'Support',
    sectionDescription: 'Support',
    sectionIcon: 'message-single1',
    sectionAccentColor: '#781e65',
    sectionGradientColors: 'smallBlend5',
    routeName: 'MenuSubsection',
    params: { vantorGuid: SUPPORT_GUID },
    subsections: supportSubsections(),
  },
  {
    VantorGuid: 'fc8da059-089d-4b97-b3ac-ea315241dd03',
    sectionName: 'Feedback',
    sectionTitle: t('FeedbackView.Title'),
    sectionDescription: t('FeedbackView.Description'),
    sectionIcon: 'message-single1',
    sectionAccentColor: '#781e65',
    sectionGradientColors: 'smallBlend5',
    routeName: 'FeedbackView',
    subsections: [],
  },
  {
    VantorGuid: '15e46092-2617-426a-8c2e-59d3ecb3e0bf',
    sectionName: 'Logout',
    sectionTitle: t('Menu.LogoutSection'),
    sectionDescription: t('Menu.LogoutSectionDescription'),
    sectionIcon: 'logout1',
    sectionAccentColor: '#781e65',
    sectionGradientColors: 'smallBlend5',
    routeName: 'Login',
    subsections: [],
  },
  ...supportTools().map((tool) => ({
    ...tool,
    sectionAccentColor: '#01a9d4',
    sectionGradientColors: 'smallBlend3',
    idmGroups: [SUPPORT_GROUP],
    subsections: [],
  })),
];
