import * as actions from './actions';
import { PopupNotificationView } from './PopupNotificationView';
import { NAME, reducer } from './slice';

export const popupNotificationSlice = { NAME, View: PopupNotificationView, reducer, actions };
export { PopupNotificationView } from './PopupNotificationView';
