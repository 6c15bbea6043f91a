import { t } from '../../../base/texts';

/** Two ways to say the same: with the module's name, and without one. */
export interface ProgressKeys {
  readonly appAndUpdate: string;
  readonly justUpdate: string;
}

export const progressText = (keys: ProgressKeys, application = '', update = ''): string =>
  application ? t(keys.appAndUpdate, { application, update }) : `${t(keys.justUpdate)} "${update}"`;

export const DOWNLOADING: ProgressKeys = {
  appAndUpdate: 'CodePush.DownloadingApplicationUpdate',
  justUpdate: 'CodePush.Downloading',
};
