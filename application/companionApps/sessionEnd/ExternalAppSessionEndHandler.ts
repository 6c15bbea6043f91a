import { Logger } from '../../../base/log/Logger';
import type { LaunchExtras } from '../../../device/launch';
import { DataAccess } from '../../data/access';
import { requestLogin } from '../../frame/requests/requestLogin';
import { getAppConfigByPackageName } from '../catalogue';
import { ExtrasHandler } from './ExtrasHandler';

const logger = new Logger('ExternalAppSessionEndHandler');

const AUTHORIZE_AGAIN_REQUEST_KEY = 'AUTHORIZE_AGAIN_REQUEST_KEY';
const APP_BUNDLE_NAME_KEY = 'APP_BUNDLE_NAME_KEY';
const APP_ASK_FOR_LOG_IN = 'APP_ASK_FOR_LOG_IN';

interface SignInRequest {
  readonly who: string;
  readonly when: string;
  readonly taskComplete: false;
}

/** When a companion app says that its session has ended, asks the user to sign in again. */
export class ExternalAppSessionEndHandler {
  private readonly extrasHandler = new ExtrasHandler();

  startListeningForEvent(): void {
    this.extrasHandler.startListeningForEvent(({ extras }) => {
      this.handleSessionEnd(extras).catch((error) => logger.error(error));
    });
  }

  stopListeningForEvent(): void {
    this.extrasHandler.stopListeningForEvent();
  }

  /** Any app can send this event, so it can only make the app ask the user, and nothing more. */
  async handleSessionEnd(extras: LaunchExtras): Promise<void> {
    logger.info('A companion app sent an event');
    const who = extras[APP_BUNDLE_NAME_KEY];
    if (!extras[AUTHORIZE_AGAIN_REQUEST_KEY] || typeof who !== 'string' || !who) return;
    if (!(await getAppConfigByPackageName(who))) {
      logger.warn('The app that asks for a new sign-in is no known companion app');
      return;
    }
    await this.saveRequest(who);
    // Afterwards the user returns to the screen that they were on.
    await requestLogin();
  }

  async loadLastRequest(): Promise<SignInRequest | undefined> {
    return (await DataAccess.async.getGlobalItem<SignInRequest>(APP_ASK_FOR_LOG_IN)) || undefined;
  }

  private saveRequest(who: string): Promise<void> {
    const request: SignInRequest = { who, when: new Date().toISOString(), taskComplete: false };
    return DataAccess.async.setGlobalItem(APP_ASK_FOR_LOG_IN, request);
  }
}
