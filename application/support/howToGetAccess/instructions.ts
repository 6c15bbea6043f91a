import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { hasElapsed } from '../../../base/utils/elapsed';
import { downloadFile } from '../../../device/download';
import { files } from '../../../device/files';
import { openFile } from '../../../device/share';
import { isAuthenticatedResponse } from '../../frame/requests/authenticated';
import { addAuthorizationHeaders } from '../../frame/requests/Request';

export const log = new Logger('HowToGetAccess');

const INSTRUCTIONS_FILE_NAME = 'KELT_Connect_IDM_Request_User_Guide.pdf';
const PDF = 'application/pdf';
const HOUR = 3_600_000;

export const guidePath = `${files.folders.documents}/${INSTRUCTIONS_FILE_NAME}`;

async function isGuideFresh(): Promise<boolean> {
  try {
    return !hasElapsed(HOUR, await files.writtenAt(guidePath));
  } catch (error) {
    log.warn(error);
    return false;
  }
}

/** Replaces the guide only after a whole one has arrived: the gateway may send its sign-in page instead. */
async function replaceGuide(): Promise<void> {
  const path = `${files.folders.temporary}/${INSTRUCTIONS_FILE_NAME}`;
  const url = `${config.FEEDBACK_API_URL}/v3.0/Documents/${INSTRUCTIONS_FILE_NAME}`;
  const { headers } = addAuthorizationHeaders({ headers: { 'Content-Type': PDF } });
  const answer = await downloadFile({ url, path, headers });
  if (!answer.ok || !isAuthenticatedResponse(answer)) {
    if (await files.exists(path)) await files.remove(path);
    throw new Error(`No instructions came: ${answer.status} ${answer.statusText}`);
  }
  if (await files.exists(guidePath)) await files.remove(guidePath);
  await files.move(path, guidePath);
}

/** Fetches the guide, unless the phone has a new one. Answers whether there is any to open, even an old one. */
export async function fetchInstructions(): Promise<boolean> {
  const isThere = await files.exists(guidePath);
  if (isThere && (await isGuideFresh())) {
    log.info('Opening cached instructions file');
    return true;
  }
  try {
    await replaceGuide();
    return true;
  } catch (error) {
    log.error(error);
    return isThere;
  }
}

export async function openInstructions(): Promise<boolean> {
  try {
    await openFile(guidePath, PDF);
    return true;
  } catch (error) {
    log.error(error);
    return false;
  }
}
