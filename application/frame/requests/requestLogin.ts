import { getNavigation } from '../../../base/holders/NavigationHolder';
import { getStore } from '../../../base/holders/storeHolder';
import { Logger } from '../../../base/log/Logger';
import { t } from '../../../base/texts';
import { showDialog } from '../../../device/dialog';
import { isAuthenticated } from './authenticated';

const logger = new Logger('RequestLogin');

/**
 * How long an answer also holds for calls that begin after it, in milliseconds. One wish of a user may take several calls,
 * each begun when the last one has failed: after a "no" none of them asks again.
 */
const HOLDS_ON = { 'not yet': Number.POSITIVE_INFINITY, yes: 0, no: 500 };

/** What the user has answered to the last question, and when. */
let last: { readonly answer: keyof typeof HOLDS_ON; readonly at: number } = { answer: 'yes', at: 0 };

const note = (answer: keyof typeof HOLDS_ON): void => {
  last = { answer, at: performance.now() };
};

/** Whether that question was also for a call that began then. */
const holdsFor = (begun: number): boolean => begun < last.at + HOLDS_ON[last.answer];

/** Resolves when the user has declined to sign in, or is back from there. */
let settled: Promise<void> | undefined;

/** Whether the user is being asked to sign in, or has just declined. They then know why nothing comes. */
export const isAskedToSignIn = (): boolean => holdsFor(performance.now());

/** Resolves when the user is back from the sign-in that they were asked for, or has declined it. */
export const signInSettled = async (): Promise<void> => settled;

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
    note('not yet');
    const declined = () => {
      note('no');
      resolve();
      logger.debug('Login cancelled.');
    };
    const accepted = () => {
      note('yes');
      resolve(loginClosed());
      openLogin();
    };
    showDialog({
      title: t('Commons.ConfirmRequestLoginTitle'),
      message: t('Commons.ConfirmRequestLoginMessage'),
      buttons: [
        { text: t('Commons.Yes'), onPress: accepted },
        { text: t('Commons.No'), onPress: declined },
      ],
      onDismiss: declined,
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
  if (getStore()?.getState().commonDataState.routeState.routeName === 'Login') return;
  if (holdsFor(begun)) {
    if (last.answer === 'no') note('no');
    return;
  }
  settled = ask(() =>
    navigation.navigate('Login', {
      ...(routeToAfterLoginSuccess ? { routeToAfterLoginSuccess } : { shouldRouteGoBackAfterLoginSuccess: true }),
      ...(action && { action }),
    }),
  );
}
