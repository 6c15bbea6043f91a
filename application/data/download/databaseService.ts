import { config } from '../../../base/config';
import { type Answer, type Asker, Request } from '../../frame/requests/Request';

/** The stages of a generation, as the service names them. */
export const InitStatus = {
  UNAVAILABLE: 'Unavailable',
  INITIAL: 'Initial',
  OBTAINING_SYNC_RULES: 'ObtainingSyncRules',
  READING_DATABASE: 'ReadingDatabase',
  GENERATING_SQLITE: 'GeneratingSQLite',
  CLEAR_PAYLOAD: 'ClearPayload',
  SENDING_PUSH_NOTIFICATION: 'SendingPushNotification',
  FINAL: 'Final',
  ERROR: 'Error',
} as const;

export interface GenerationStatus {
  readonly moduleInstanceId?: string;
  readonly nameStatus?: string;
  readonly errorMessage?: string;
  readonly [more: string]: unknown;
}

export interface DatabaseStatus {
  readonly isError?: boolean;
  readonly status?: GenerationStatus;
}

export const JSON_HEADERS = { 'Content-Type': 'application/json' };

const addressOf = (path: string) => `${config.DATABASE_API_URL}/api/database/${path}`;

const send = (path: string, method: string, askedBy: Asker, body?: unknown): Promise<Answer> =>
  Request({
    url: addressOf(path),
    askedBy,
    requestParams: { method, headers: JSON_HEADERS, body: body === undefined ? undefined : JSON.stringify(body) },
  });

export const dropRequest = (instanceId: string, askedBy: Asker) =>
  send(encodeURIComponent(instanceId), 'DELETE', askedBy);
export const askForGeneration = (body: unknown) => send('init', 'POST', 'user', body);
export const askForStatuses = (deviceId: string) => send(`status/device/${encodeURIComponent(deviceId)}`, 'GET', 'app');
export const downloadAddress = (instanceId: string) => addressOf(`download/${encodeURIComponent(instanceId)}`);

/** What the log may say of an answer. The body is often the gateway's sign-in page, and the log leaves the phone. */
export const describeAnswer = ({ status, url, headers }: Answer) => ({
  status,
  url: url.split('?')[0],
  headers: [...(headers?.keys() ?? [])],
});
