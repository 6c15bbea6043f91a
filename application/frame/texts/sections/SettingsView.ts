export const SettingsView = {
  Title: 'Settings',
  Description: 'Manage application settings',
  ResetButton: 'Reset settings',
  ResetDialogTitle: 'Confirm reset',
  ResetDialogMessage: 'Are you sure you want to restore the default settings?',
  Sections: {
    UserInfo: {
      SectionName: 'User data',
      Name: 'Name',
      Email: 'e-mail',
      Signum: 'signum',
      LastInitDate: 'Initialization date',
      LastLogInDate: 'Last login date',
    },
    Preferences: {
      SectionName: 'Preferences',
      DarkTheme: 'Dark theme',
    },
    Synchronization: {
      SectionName: 'Synchronization',
      EnableSynchronization: 'Enable synchronization',
      LimitDataUsageOn: 'Limit data over',
      'LimitDataUsageOn/1': 'Wi-Fi Only',
      'LimitDataUsageOn/2': 'LTE',
      'LimitDataUsageOn/3': '3G',
      'LimitDataUsageOn/4': 'GSM',
      'LimitDataUsageOn/5': 'No limit',
      Disabled: 'Synchronization is disabled',
      NewSyncPackagesAvailable:
        'Automatic synchronization is disabled but new synchronization packages are available.\nDo you want to download them now?',
    },
    Notifications: {
      SectionName: 'Notifications',
      EnableNotifications: 'Enable notifications',
      NotificationsPermissionsDialogTitle: 'Permissions not granted',
      NotificationsPermissionsDialogMessage:
        'Notifications can not be enabled, becase the application has not been given permissions to display notifications. You can enable that in system settings for this application.',
    },
    Modules: {
      SectionName: 'Modules',
      ShowDisabledModules: 'Show disabled modules',
    },
    Diagnostics: {
      SectionName: 'Diagnostics',
      DebugMode: 'Debug mode',
      LogsLevel: 'Logs level',
      'LogsLevel/trace': 'Verbose',
      'LogsLevel/debug': 'Debug',
      'LogsLevel/info': 'Information',
      'LogsLevel/warn': 'Warning',
      'LogsLevel/error': 'Error',
    },
    Reinitialize: {
      SectionName: 'Reinitialize',
      Reinitialize: 'Reinitialize',
      ReinitializeDialogTitle: 'Confirm reinitialization',
      ReinitializeDialogMessage:
        'This operation will erase all of your local data. Are you sure you want to proceed with reinitialization?',
      ForcedReinitializeDialogTitle: 'Reinitialization required',
      ForcedReinitializeDialogMessage:
        'Full reinitialization is required for the app to continue function properly.\n\nDo you want to proceed now?',
      BegunFormsAreLost: 'Any RMA that you have begun but not ordered will be lost.',
      UnsentChangesAreKept: 'Changes that were not sent yet are kept and go out after the next sign-in.',
      ReinitializeNoInternetDialogTitle: 'No Internet connection',
      ReinitializeNoInternetDialogMessage:
        'Initialization is possible only when the device is connected to the Internet.',
    },
    SiteAnalytics: {
      SectionName: 'Radio Site Analytics',
      EnableSwipeGestureInReports: 'Enable swipe gesture in reports',
    },
  },
};
