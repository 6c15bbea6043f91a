import type { Navigation } from '../../../base/navigation';
import { isFunction } from '../../../base/utils/CallbackUtil';
import { answerWaitingApp } from '../../companionApps/launcher';
import { getExternalMobileAppsToInstall, navigateToWizard } from '../../companionApps/offer';
import { navigateAfterLogin } from '../../frame/actions/CommonActions';
import { isAboveOpenWork } from '../../frame/session/openWork';
import { log } from '../login/formActions';

export interface SignInOutcome {
  readonly isFirstAppRun: boolean;
  /** The app went on with an open session, and the user did nothing for it. */
  readonly isAutomatic?: boolean;
  /** The server wants every database of this phone generated anew. */
  readonly initRequired: boolean;
  readonly modulesToReinitialize: readonly string[];
}

/** Whoever asked for the sign-in may have left something to do after it. */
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
  // All read now: the sign-in screen takes its parameters along when it closes.
  const goesBack = navigation.getParam<unknown>('shouldRouteGoBackAfterLoginSuccess') === true;
  const requestedRoute = navigation.getParam<string | undefined>('routeToAfterLoginSuccess');
  const requestedAction = navigation.getParam<unknown>('action');

  // The user may have gone back to their work while the services took their time.
  if (isAboveOpenWork(navigation.state) && !navigation.isFocused()) return;
  if (isFirstAppRun) {
    navigation.navigate('FirstAppRunView');
    return;
  }
  if (initRequired) {
    navigateAfterLogin(navigation, 'SettingsView', { initRequired });
  } else if (modulesToReinitialize.length > 0) {
    navigateAfterLogin(navigation, 'ModulesListScreen', { modulesToReinitialize });
  } else if (goesBack) {
    navigation.goBack();
    void answerWaitingApp();
  } else {
    // Whoever just opens the app wants to get to work, and whoever came from another one is back there.
    const apps = (await answerWaitingApp()) || isAutomatic ? undefined : await getExternalMobileAppsToInstall();
    if (apps) {
      navigateToWizard(navigation, apps);
      return;
    }
    navigateAfterLogin(navigation, requestedRoute);
  }
  runRequestedAction(requestedAction);
}

/** Leads from the sign-in screen to where the user is needed, or wanted to go. Never rejects. */
export async function chooseScreenAfterLogin(navigation: Navigation, outcome: SignInOutcome): Promise<void> {
  try {
    await choose(navigation, outcome);
  } catch (error) {
    log.error(error);
    // The user is signed in: nothing may keep them on the sign-in screen.
    navigateAfterLogin(navigation);
  }
}
