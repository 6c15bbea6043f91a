import { getStore } from '../../../base/holders/storeHolder';
import { Logger } from '../../../base/log/Logger';
import { type LaunchExtras, type LaunchRequest, launch } from '../../../device/launch';
import { isAuthenticated } from '../../frame/requests/authenticated';
import { renewedToken } from '../../frame/requests/renewTokens';
import { requestLogin } from '../../frame/requests/requestLogin';
import { signedInUser } from '../../frame/session/signedInUser';
import { getAppConfigByPackageName } from '../catalogue';
import { prepareCookiesOf } from '../offer';
import { getExtras } from './getExtras';

const logger = new Logger('CompanionRequest');

interface Question extends LaunchExtras {
  readonly requester_bundle_id?: string;
  readonly renew_cookies?: boolean | string;
  readonly renew_token?: boolean | string;
}

/** What the waiting app wants to know about the session, if it has asked for that. */
function questionOf(request?: LaunchRequest): Question | undefined {
  const question: Question = request?.extras ?? {};
  return question.requester_bundle_id && (question.renew_cookies || question.renew_token) ? question : undefined;
}

/**
 * The request may claim to come from any app, so only the caller that the platform names gets what the catalogue allows
 * it. Every other app learns no more than who is signed in.
 */
async function answer(caller: string, question: Question): Promise<void> {
  const isGenuine = caller === question.requester_bundle_id;
  const app = isGenuine ? await getAppConfigByPackageName(caller) : undefined;
  if (!app) logger.warn('An app that is no known companion app asked for session data');
  if (app && question.renew_cookies) await prepareCookiesOf(app);
  const extras = await getExtras(question.renew_cookies, question.renew_token, app);
  logger.info(`The app that asked for session data gets ${Object.keys(extras).join(', ')}`);
  await launch.answer(caller, extras);
}

/**
 * Gives fresh session data to the companion app that started this one to get them. Answers whether an app was waiting.
 * Never rejects.
 */
export async function answerWaitingApp(): Promise<boolean> {
  try {
    const request = await launch.waiting();
    const question = questionOf(request);
    if (!question || !request?.caller) return false;
    // Do not wait: the gateway of that app may be slow, and afterwards the user may stay there.
    answer(request.caller, question).catch((error) => logger.warn(error));
    return true;
  } catch (error) {
    logger.error(error);
    return false;
  }
}

/** Whether the session is over. If so, the app needs a new one: sending it the old data again would not help. */
async function hasSessionEnded(isTokenAsked: boolean): Promise<boolean> {
  try {
    if (!(await isAuthenticated())) return true;
    const user = signedInUser();
    return isTokenAsked && user ? Boolean((await renewedToken(user)).isRefused) : false;
  } catch {
    // The gateway did not answer, so nobody knows. The app gets what there is, and reads that the phone is offline.
    return false;
  }
}

/** Answers an app that asks while this one runs: at once, or after the user has signed in again. */
export async function answerWhileRunning(request: LaunchRequest): Promise<void> {
  const question = questionOf(request);
  // While nobody is signed in, do nothing: the next sign-in will answer.
  if (!question || !request.caller || !getStore()?.getState().commonDataState.isLoggedOffline) return;
  if (await hasSessionEnded(Boolean(question.renew_token))) await requestLogin(undefined, undefined, false);
  else await answerWaitingApp();
}
