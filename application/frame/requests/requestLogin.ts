import { getNavigation } from '../../../base/holders/NavigationHolder';
import { getStore } from '../../../base/holders/storeHolder';
import { Logger } from '../../../base/log/Logger';
import { t } from '../../../base/texts';
import { showDialog } from '../../../device/dialog';
import { isAuthenticated } from './authenticated';

const logger = new Logger('RequestLogin');

let isAsking = false;
/** Lasts from the question until the user has declined it, or is back from the sign-in. */
let signIn: Promise<void> | undefined;

/** One wish of a user may take several calls, each begun when the last one has failed. */
const ONE_AFTER_ANOTHER = 500;
/** Calls that begin before this time belong to a wish that the user has declined to sign in for. */
let declinedUntil = 0;

/** The sign-in that the user has then agreed to is also for all calls that had begun before. */
let acceptedAt = 0;

const declined = () => {
  declinedUntil = performance.now() + ONE_AFTER_ANOTHER;
};

/** Whether the user is being asked to sign in, or has just declined. They then know why nothing comes. */
export const isAskedToSignIn = (): boolean => isAsking || performance.now() < declinedUntil;

/** Resolves when the user is back from the sign-in that they were asked for, or has declined it. */
export const signInSettled = async (): Promise<void> => signIn;

/** Resolves when the sign-in screen, which is about to open, has closed again. */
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

/** Asks the user to sign in. Resolves when they have declined, or are back from the sign-in that `openLogin` opens. */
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
      acceptedAt = performance.now();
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
 * Asks the user to sign in again, unless the gateway still knows them or they have just declined it for the same wish.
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
    // If the gateway does not answer, nobody can sign in either.
    logger.warn(error);
    return;
  }
  // If the user has signed out meanwhile, they are at the sign-in already.
  const isSigningIn = getStore()?.getState().commonDataState.routeState.routeName === 'Login';
  if (isAsking || isSigningIn || begun < acceptedAt) return;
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
