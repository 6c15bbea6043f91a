import { t } from '../../../base/texts';

/** The same message with and without the module's name. */
export type ProgressKeys = readonly [appAndUpdate: string, justUpdate: string];

export const DOWNLOADING: ProgressKeys = ['CodePush.DownloadingApplicationUpdate', 'CodePush.Downloading'];

export function progressText([appAndUpdate, justUpdate]: ProgressKeys, application = '', update = ''): string {
  if (!application) return update ? `${t(justUpdate)} "${update}"` : t(justUpdate);
  const text = t(appAndUpdate, { application, update });
  // The second line of these texts names the update. Leave it out when there is none.
  return update ? text : text.split('\n', 1).join();
}
