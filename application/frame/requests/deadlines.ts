import { getStore } from '../../../base/holders/storeHolder';

/** A user looks at a spinner until the answer comes. */
const PATIENCE = 30_000;
const SIGN_IN_SCREENS = ['Login', 'FirstAppRunView'];

export const nearDeadline = (): number => Date.now() + PATIENCE;

/** For the calls of a sign-in or a first run, with their repetitions. Other calls take the time that they need. */
export function deadlineOfSignIn(): number | undefined {
  const routeName = getStore()?.getState().commonDataState.routeState.routeName ?? '';
  return SIGN_IN_SCREENS.includes(routeName) ? nearDeadline() : undefined;
}
