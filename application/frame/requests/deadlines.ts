import { getStore } from '../../../base/holders/storeHolder';

/** Somebody looks at a spinner until the answer is there. */
const PATIENCE = 30_000;
const SIGN_IN_SCREENS = ['Login', 'FirstAppRunView'];

export const nearDeadline = (): number => Date.now() + PATIENCE;

/** For the calls of a sign-in or a first run, repetitions included. At work a call takes the time that it needs. */
export function deadlineOfSignIn(): number | undefined {
  const routeName = getStore()?.getState().commonDataState.routeState.routeName ?? '';
  return SIGN_IN_SCREENS.includes(routeName) ? nearDeadline() : undefined;
}
