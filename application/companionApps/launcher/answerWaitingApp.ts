import { getStore } from '../../../base/holders/storeHolder';
import { Logger } from '../../../base/log/Logger';
import { type LaunchExtras, type LaunchRequest, launch } from '../../../device/launch';
import { isAuthenticated } from '../../frame/requests/authenticated';
import { renewedToken } from '../../frame/requests/renewTokens';
import { requestLogin } from '../../frame/requests/requestLogin';
import { getAppConfigByPackageName } from '../catalogue';
import { getExtras } from './getExtras';

const logger = new Logger('CompanionRequest');

interface Question extends LaunchExtras {
  readonly requester_bundle_id?: string;
  readonly renew_cookies?: boolean | string;
  readonly renew_token?: boolean | string;
}

/** What the app that waits asks of the session, if it does. */
function questionOf(request?: LaunchRequest): Question | undefined {
  const question: Question = request?.extras ?? {};
  return question.requester_bundle_id && (question.renew_cookies || question.renew_token) ? question : undefined;
}

/**
 * Hands fresh session data to the companion app that started this one to get them. The request may name any app; only
 * the one that the platform names gets what the catalogue lets it have, and any other learns who is signed in.
 * Tells whether an app has waited. Never rejects.
 */
export async function answerWaitingApp(): Promise<boolean> {
  try {
    const request = await launch.waiting();
    const question = questionOf(request);
    if (!question || !request?.caller) return false;
    const { caller } = request;
    const isGenuine = caller === question.requester_bundle_id;
    const app = isGenuine ? await getAppConfigByPackageName(caller) : undefined;
    if (!app) logger.warn('An app that is no known companion app asked for session data');
    const answer = await getExtras(question.renew_cookies, question.renew_token, app);
    logger.info(`The app that asked for session data gets ${Object.keys(answer).join(', ')}`);
    // The user is with that app now, and may stay there.
    launch.answer(caller, answer).catch((error) => logger.warn(error));
    return true;
  } catch (error) {
    logger.error(error);
    return false;
  }
}

/** What a companion app holds of an old session does not help it, nor would the same once more. */
async function hasSessionEnded(isTokenAsked: boolean): Promise<boolean> {
  try {
    if (!(await isAuthenticated())) return true;
    const user = getStore()?.getState().commonDataState.loggedUser;
    return isTokenAsked && user ? Boolean((await renewedToken(user)).isRefused) : false;
  } catch {
    // Without an answer nothing is known: the app gets what there is, and that the phone is offline.
    return false;
  }
}

/** Answers an app that asks while this one runs: at once, or after the sign-in that the user is then offered. */
export async function answerWhileRunning(request: LaunchRequest): Promise<void> {
  const question = questionOf(request);
  // At the sign-in, whoever signs in next answers.
  if (!question || !request.caller || !getStore()?.getState().commonDataState.isLoggedOffline) return;
  if (await hasSessionEnded(Boolean(question.renew_token))) await requestLogin(undefined, undefined, false);
  else await answerWaitingApp();
}
