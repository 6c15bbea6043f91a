import { type AppThunk, sliceOf } from '../../../base/store';
import { say } from '../../../components/Text/spoken';
import { NotificationType, type NotificationTypeName } from '../../frame/notifications/types';
import { registerUIAction, UI_ACTIONS } from '../../frame/notifications/uiActions';
import { isPriorityNotificationSet } from '../../frame/notifications/vantorHeaderNotification';
import { headerSlice, initialState } from './slice';

const { UPDATE_HEADER_NOTIFICATION } = headerSlice.actions;

/** What comes again sooner is no news to those who listen. */
const NEWS_AFTER = 60_000;
const saidAt = new Map<string, number>();

function isNews(text: string): boolean {
  if (Date.now() - (saidAt.get(text) ?? 0) < NEWS_AFTER) return false;
  saidAt.set(text, Date.now());
  return true;
}

/** Every open screen has this notice under its header, but it is only said once. */
let takeBack = () => {};
const speak = (text: string) => {
  takeBack();
  takeBack = say(text, () => isNews(text));
};

/** A notice does not replace a more important one, unless forced. An empty text only changes the colour of that one. */
export const showHeaderNotification =
  (text: string, type: NotificationTypeName, force = false, isBrief?: boolean): AppThunk<boolean> =>
  (dispatch, getState) => {
    const shown = sliceOf(getState(), headerSlice);
    if (!force && shown.text && isPriorityNotificationSet(shown.type, type)) return false;
    dispatch(UPDATE_HEADER_NOTIFICATION({ text: text || shown.text, type, isBrief }));
    if (text && text !== shown.text) speak(text);
    return true;
  };

export const hideHeaderNotification = (): AppThunk => (dispatch) => {
  takeBack();
  dispatch(UPDATE_HEADER_NOTIFICATION(initialState));
};

const showAs = (type: NotificationTypeName) => (text: string, force?: boolean) =>
  showHeaderNotification(text, type, force);
export const showHeaderNotificationSuccess = showAs(NotificationType.SUCCESS);
export const showHeaderNotificationWarn = showAs(NotificationType.WARNING);
export const showHeaderNotificationError = showAs(NotificationType.ERROR);

registerUIAction(UI_ACTIONS.SHOW_HEADER_NOTIFICATION, showHeaderNotification);
registerUIAction(UI_ACTIONS.HIDE_HEADER_NOTIFICATION, hideHeaderNotification);
