export const DatabaseReinitialization = {
  ReinitInProgress: 'Database reinitialization in progress',
  ReinitDownloadInProgress: 'Downloading the new database',
  ReinitFailed: 'Database reinitialization failed',
  ReinitCompleted: 'Database reinitialization completed',
};
