export const SettingsView = {
  Sections: {
    Synchronization: {
      Disabled: 'Synchronization is disabled',
      NewSyncPackagesAvailable:
        'Automatic synchronization is disabled but new synchronization packages are available.\nDo you want to download them now?',
    },
  },
};
