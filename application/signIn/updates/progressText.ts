import { t } from '../../../base/texts';

/** The same message with and without the module's name. */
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
