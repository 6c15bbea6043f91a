import { type Navigation, paramsOf } from '../../../base/navigation';
import { isFunction } from '../../../base/utils/CallbackUtil';
import { answerWaitingApp } from '../../companionApps/launcher';
import { getExternalMobileAppsToInstall, navigateToWizard } from '../../companionApps/offer';
import { navigateAfterLogin } from '../../frame/actions/CommonActions';
import { isAboveOpenWork } from '../../frame/session/openWork';
import { log } from '../login/formActions';

export interface SignInOutcome {
  readonly isFirstAppRun: boolean;
  /** The app found an open session and signed the user in without asking. */
  readonly isAutomatic?: boolean;
  /** The server wants every database of this phone generated anew. */
  readonly initRequired: boolean;
  readonly modulesToReinitialize: readonly string[];
}

/** Runs what the caller who opened the sign-in screen wants done after it. */
function runRequestedAction(action: unknown): void {
  try {
    if (isFunction(action)) action();
  } catch (error) {
    log.warn('Unable to perform requested action');
    log.warn(error);
  }
}

async function choose(navigation: Navigation, outcome: SignInOutcome): Promise<void> {
  const { isFirstAppRun, isAutomatic, initRequired, modulesToReinitialize } = outcome;
  // Read all parameters now: they are gone once the sign-in screen closes.
  const given = paramsOf<'Login'>(navigation);
  const { shouldRouteGoBackAfterLoginSuccess, routeToAfterLoginSuccess, action } = given;
  const isAtWork = isAboveOpenWork(navigation.state);

  // The user may have gone back to their work while the services took their time.
  if (isAtWork && !navigation.isFocused()) return;
  if (isFirstAppRun) {
    navigation.navigate('FirstAppRunView');
    return;
  }
  if (initRequired) {
    navigateAfterLogin(navigation, 'SettingsView', { initRequired });
  } else if (modulesToReinitialize.length > 0) {
    navigateAfterLogin(navigation, 'ModulesListScreen', { modulesToReinitialize });
  } else if (isAtWork && shouldRouteGoBackAfterLoginSuccess === true) {
    navigation.goBack();
    void answerWaitingApp();
  } else {
    // Offer no apps to a user who opened this one to work, nor to one whom another app sent here: they are back there.
    const apps = (await answerWaitingApp()) || isAutomatic ? undefined : await getExternalMobileAppsToInstall();
    if (apps) {
      navigateToWizard(navigation, apps);
      return;
    }
    navigateAfterLogin(navigation, routeToAfterLoginSuccess);
  }
  runRequestedAction(action);
}

/** Opens the first screen after a sign-in: one that needs the user, or else the one they asked for. Never rejects. */
export async function chooseScreenAfterLogin(navigation: Navigation, outcome: SignInOutcome): Promise<void> {
  try {
    await choose(navigation, outcome);
  } catch (error) {
    log.error(error);
    // The user is signed in: nothing may keep them on the sign-in screen.
    navigateAfterLogin(navigation);
  }
}
