import type { HubConnection, ILogger } from '@microsoft/signalr';
import type { Configuration } from '../../../../base/config';
import { Logger } from '../../../../base/log/Logger';
import { maskSecrets } from '../../../../base/log/maskSecrets';
import { jwtPayload } from '../../../../base/utils/jwtPayload';
import { Request } from '../../requests/Request';

const logger = new Logger('SignalRClient');

interface Negotiation {
  readonly url: string;
  readonly accessToken: string;
}

async function negotiate({ pushNotifications }: Configuration): Promise<Negotiation> {
  const { NEGOTIATION_SERVICE_URL, SIGNALR_HUB_NAME } = pushNotifications;
  const answer = await Request({
    url: `${NEGOTIATION_SERVICE_URL}/v1/${SIGNALR_HUB_NAME}/negotiate?negotiateVersion=1`,
    askedBy: 'app',
    requestParams: { method: 'POST' },
  });
  if (answer.ok) return answer.json();
  throw new Error(`Unable to retrieve SignalR negotiation token, response status: ${answer.status}`);
}

const isExpired = (token: string) => Number(jwtPayload(token).exp) * 1000 <= Date.now();

// The logger's method for each level of the hub client, from the lowest to the highest.
const LEVELS = ['trace', 'debug', 'info', 'warn', 'error', 'error', undefined] as const;

// The client logs the hub's address, with the connection's own secret as "id", and in a browser also the user's token.
const CONNECTION_ID = /([?&]id=)[^&\s]+/g;

const hubLogger: ILogger = {
  log: (hubLevel, message) => {
    const level = LEVELS[hubLevel];
    if (level) logger[level](maskSecrets(message).replace(CONNECTION_ID, '$1***'));
  },
};

/** A connection to the notification hub, not yet started. */
export async function getSignalRClient(configuration: Configuration): Promise<HubConnection> {
  const { url, accessToken } = await negotiate(configuration);
  let token = accessToken;
  // Only signed-in users need this library: the app starts without it.
  const { HubConnectionBuilder } = await import('@microsoft/signalr');
  return new HubConnectionBuilder()
    .withUrl(url, {
      accessTokenFactory: async () => {
        if (isExpired(token)) token = (await negotiate(configuration)).accessToken;
        return token;
      },
    })
    .configureLogging(hubLogger)
    .build();
}

export const isConnected = ({ state }: Pick<HubConnection, 'state'>): boolean => state === 'Connected';
