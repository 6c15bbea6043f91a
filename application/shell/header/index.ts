import * as actions from './actions';
import { HeaderNotification } from './HeaderNotification';
import { headerSlice } from './slice';

export const headerNotificationSlice = {
  NAME: headerSlice.name,
  reducer: headerSlice.reducer,
  HeaderNotification,
  actions,
};

export { NotificationsButton, VtBackButton, VtDrawerButton } from './buttons';
export { HeaderTitle } from './HeaderTitle';
export { HeaderStyles } from './styles';
export { VtImageHeader } from './VtImageHeader';
