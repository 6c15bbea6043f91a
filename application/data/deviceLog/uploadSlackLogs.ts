import { config } from '../../../base/config';
import { httpFetch } from '../../../device/http';
import { deviceInformation } from '../../../device/info';
import { getActiveModule } from '../modules';
import { getNewSlackLogs } from './marks';

/** Names the module whose code wrote the log; nothing when that was the app's built-in code. */
async function defaultSourceName(): Promise<string | undefined> {
  try {
    const { activeModule, codePushPkg } = await getActiveModule();
    if (!codePushPkg) return undefined;
    const { label, appVersion } = codePushPkg;
    return `Module ${activeModule.name}, id ${activeModule.id}, version ${label}, targetBinaryVersion: ${appVersion}`;
  } catch {
    return undefined;
  }
}

async function chatText(sourceName: string | undefined): Promise<string> {
  const { model: deviceId, appVersion, appBuild, systemVersion } = deviceInformation;
  const rows = await getNewSlackLogs();
  const logsBundle = rows.map(({ color, lengthAtInsertion, ...row }) => ({
    ...row,
    deviceId,
    applicationVersion: appVersion,
    applicationBuild: appBuild,
    systemVersion,
    sourceName,
  }));
  return JSON.stringify({ deviceId, logsBundle });
}

/** Sends the rows since the last mark to the support chat. Resolves only when the chat has taken them. */
export async function uploadSlackLogs(sourceName?: string): Promise<void> {
  const { SLACK_WEBHOOK_URL, SLACK_CHANNEL, SLACK_USERNAME } = config;
  if (!SLACK_WEBHOOK_URL) throw new Error('Need a webhookURL!');
  const message = {
    text: await chatText(sourceName ?? (await defaultSourceName())),
    channel: SLACK_CHANNEL,
    username: SLACK_USERNAME,
    icon_emoji: ':iphone:',
  };
  const answer = await httpFetch(SLACK_WEBHOOK_URL, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    // The chat must not get the app's own cookies.
    credentials: 'omit',
    body: `payload=${encodeURIComponent(JSON.stringify(message))}`,
  });
  if (!answer.ok) throw new Error(`The support chat answered with ${answer.status}`);
}
