import { getNavigation } from '../../../base/holders/NavigationHolder';
import { getStore } from '../../../base/holders/storeHolder';
import { Logger } from '../../../base/log/Logger';
import { t } from '../../../base/texts';
import { showDialog } from '../../../device/dialog';
import { isAuthenticated } from './authenticated';

const logger = new Logger('RequestLogin');

let isAsking = false;
/** The question and the sign-in that it leads to, until both are over. */
let signIn: Promise<void> | undefined;

/** Something that a person asked for may take several calls, each begun when the last one has failed. */
const ONE_AFTER_ANOTHER = 500;
/** Calls begun until then belong to what the person has declined to sign in for. */
let declinedUntil = 0;

const declined = () => {
  declinedUntil = performance.now() + ONE_AFTER_ANOTHER;
};

/** Whoever reads the question, or has just declined it, knows why nothing comes. */
export const isAskedToSignIn = (): boolean => isAsking || performance.now() < declinedUntil;

/** Resolves when the user is back from the sign-in that they were asked for, or has declined it. */
export const signInSettled = async (): Promise<void> => signIn;

/** Resolves when the sign-in screen, which is about to open, has closed. */
const loginClosed = () =>
  new Promise<void>((resolve) => {
    const store = getStore();
    let isOpen = false;
    const stop = store?.subscribe(() => {
      const wasOpen = isOpen;
      isOpen = store.getState().commonDataState.routeState.routeName === 'Login';
      if (isOpen || !wasOpen) return;
      stop?.();
      resolve();
    });
  });

/** Resolves when the user has declined, or is back from the sign-in that `openLogin` leads to. */
const ask = (openLogin: () => void) =>
  new Promise<void>((resolve) => {
    isAsking = true;
    const answered = (end?: Promise<void>) => {
      isAsking = false;
      resolve(end);
    };
    const cancelled = () => {
      answered();
      declined();
      logger.debug('Login cancelled.');
    };
    const accepted = () => {
      answered(loginClosed());
      openLogin();
    };
    showDialog({
      title: t('Commons.ConfirmRequestLoginTitle'),
      message: t('Commons.ConfirmRequestLoginMessage'),
      buttons: [
        { text: t('Commons.Yes'), onPress: accepted },
        { text: t('Commons.No'), onPress: cancelled },
      ],
      onDismiss: cancelled,
    });
  });

/**
 * Offers the user to sign in again, unless the gateway still knows them or they have just declined it for the same thing.
 * After the sign-in the app opens the given route, or returns to this screen, and then runs `action`.
 */
export async function requestLogin(
  routeToAfterLoginSuccess?: string,
  action?: () => unknown,
  check = true,
  begun = performance.now(),
): Promise<void> {
  const navigation = getNavigation();
  if (!navigation) return;
  try {
    if (check && (await isAuthenticated())) return;
  } catch (error) {
    // Without an answer from the gateway there is no signing in either.
    logger.warn(error);
    return;
  }
  // Whoever signed out while the call was on its way is at the sign-in already.
  const isSigningIn = getStore()?.getState().commonDataState.routeState.routeName === 'Login';
  if (isAsking || isSigningIn) return;
  if (begun < declinedUntil) {
    declined();
    return;
  }
  signIn = ask(() =>
    navigation.navigate('Login', {
      ...(routeToAfterLoginSuccess ? { routeToAfterLoginSuccess } : { shouldRouteGoBackAfterLoginSuccess: true }),
      ...(action && { action }),
    }),
  );
}
