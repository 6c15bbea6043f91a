import { config } from '../../../base/config';
import { cookies } from '../../../device/cookies';
import { httpFetch } from '../../../device/http';
import { isAuthenticated } from '../../signIn/gateway/authenticated';

/** Ends the gateway session, if there is one. */
export async function logOffGateway(): Promise<void> {
  if (!(await isAuthenticated())) return;
  await httpFetch(`${config.netScaler.NETSCALER_URL}/nf/auth/doLogoff.do`, { method: 'POST' });
  await cookies.clearAll();
}

export const logOutOfAzure = async (): Promise<boolean> => true;
