import type { MenuItem } from '../../../base/capabilities/MenuItem';
import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { globalStorage } from '../../data/access';
import { type Answer, Request } from '../../frame/requests/Request';
import { ServiceError, ServiceResponse } from '../../frame/requests/ServiceResponse';
import { filterMenuItems } from '../menu/filterMenuItems';
import { getUserIdmGroups, getUserSignum } from './userGetters';

const logger = new Logger('CapabilitiesService');

const ITEM = 'CAPABILITY_SERVICE_USER_CAPABILITIES';

type Capabilities = readonly unknown[];

/** The last list that the server sent, and the user whom it is for. */
interface StoredCapabilities {
  readonly signum: string;
  readonly capabilities: Capabilities;
}

const failed = (message: string) => new ServiceResponse<never[]>(false, [], new ServiceError(undefined, message));

async function readBody(answer: Answer): Promise<Capabilities> {
  try {
    return (await answer.json()).capabilities ?? [];
  } catch (error) {
    logger.warn(error);
    throw error;
  }
}

async function storedCapabilities(signum: string): Promise<Capabilities> {
  const stored = await globalStorage.getGlobalItem<StoredCapabilities>(ITEM);
  return stored && stored.signum === signum ? stored.capabilities : [];
}

/** What the signed-in user may use. Without an answer from the server, the last list counts. */
async function fetchCapabilities(): Promise<ServiceResponse<{ readonly capabilities: Capabilities } | never[]>> {
  try {
    const signum = getUserSignum() ?? '';
    const answer = await Request({
      url: `${config.PERMISSION_MANAGER_URL}/capabilities/access/list`,
      askedBy: 'app',
      requestParams: {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ userName: signum, groupNames: getUserIdmGroups() }),
      },
    });
    if (!answer.ok) return new ServiceResponse(true, { capabilities: await storedCapabilities(signum) });
    const capabilities = await readBody(answer);
    await globalStorage.setGlobalItem(ITEM, { signum, capabilities } satisfies StoredCapabilities);
    return new ServiceResponse(true, { capabilities });
  } catch (error) {
    logger.error(error);
    return failed(Logger.formatErrorLog(error));
  }
}

/** The names of the capabilities in the menu that a member of these groups can see. */
function getCapabilities(
  menuItems: readonly MenuItem[],
  groups: readonly string[],
): ServiceResponse<(string | undefined)[]> {
  try {
    const names = filterMenuItems(menuItems, groups).map(
      ({ sectionTitle, sectionName, title }) => sectionTitle || sectionName || title,
    );
    return new ServiceResponse(true, names);
  } catch (error) {
    return failed(Logger.formatErrorLog(error));
  }
}

function getCapabilityByKeyword(
  keyword: string,
  menuItems: readonly MenuItem[],
  groups: readonly string[],
): ServiceResponse<string | (string | undefined)[]> {
  const all = getCapabilities(menuItems, groups);
  if (!all.ok) return all;
  const found = all.payload?.find((name) => name?.toLowerCase().includes(keyword.toLowerCase()));
  return found ? new ServiceResponse(true, found) : failed(`Unable to find capability by keyword '${keyword}'`);
}

export const CapabilitiesService = { fetchCapabilities, getCapabilities, getCapabilityByKeyword };
