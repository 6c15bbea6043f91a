import type { SliceReducer } from '../../base/store';
import { commonDataStateTypes } from '../frame/session';

/** These stay at a sign-out: they belong to the phone or to the sign-in, or they clear their user by themselves. */
const STAYS = new Set([
  'commonDataState',
  'LoadingView',
  'login',
  'firstAppRunView',
  'ModalWindow',
  'headerNotification',
  'popupNotification',
]);

/** Empties a screen's slice at the sign-out, so that the next user of the phone finds nothing of the last one. */
export const forOneUser = (name: string, reducer: SliceReducer): SliceReducer =>
  STAYS.has(name)
    ? reducer
    : (state, action) => reducer(commonDataStateTypes.RESET_AFTER_LOGOUT.match(action) ? undefined : state, action);
