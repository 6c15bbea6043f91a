import type { SliceReducer } from '../../base/store';
import { commonDataStateTypes } from '../frame/session';

/** What belongs to the phone, to the way in, or forgets its user by itself. */
const STAYS = new Set([
  'commonDataState',
  'LoadingView',
  'login',
  'firstAppRunView',
  'ModalWindow',
  'headerNotification',
  'popupNotification',
]);

/** The slice of a screen as a shared phone needs it: empty for the next user, whatever the last one left in it. */
export const forOneUser = (name: string, reducer: SliceReducer): SliceReducer =>
  STAYS.has(name)
    ? reducer
    : (state, action) => reducer(commonDataStateTypes.RESET_AFTER_LOGOUT.match(action) ? undefined : state, action);
