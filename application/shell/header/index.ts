import * as actions from './actions';
import { HeaderNotification } from './HeaderNotification';
import { NAME, reducer } from './slice';

export const headerNotificationSlice = { NAME, HeaderNotification, reducer, actions };

export { NotificationsButton, VtBackButton, VtDrawerButton } from './buttons';
export { HeaderTitle } from './HeaderTitle';
export { HeaderStyles } from './styles';
export { VtImageHeader } from './VtImageHeader';
