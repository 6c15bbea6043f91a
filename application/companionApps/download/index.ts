export { ApkDownloadManager } from './ApkDownloadManager';
export { getAppDownloadData } from './packageSource';
export type { WizardApp } from './WizardApp';
