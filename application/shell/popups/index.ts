import * as actions from './actions';
import { PopupNotificationView } from './PopupNotificationView';
import { popupSlice } from './slice';

export const popupNotificationSlice = {
  NAME: popupSlice.name,
  reducer: popupSlice.reducer,
  View: PopupNotificationView,
  actions,
};
export { PopupNotificationView } from './PopupNotificationView';
