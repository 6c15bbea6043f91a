import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import { trackEvent } from '../../../base/statistics';
import { coverScreens } from '../../../components/layout/noticeRoom';
import { useEdges } from '../../../components/layout/useEdges';
import { useSpoken } from '../../../components/Text/spoken';
import { performOnPressActions } from '../../frame/notifications/push/pushListeners';
import { markNotificationsAsApproved, removeAllPopupNotifications, removePopupNotification } from './actions';
import { DismissAllButton } from './DismissAllButton';
import { PopupNotificationItem } from './PopupNotificationItem';
import { popupSlice } from './slice';

/** Leaves the header free, so that nothing covers the back button. */
const HEADER = 60;
/** The gap above the notice, and one of the same size below it. */
const BELOW_HEADER = 8;

const styles = StyleSheet.create({
  layer: { position: 'absolute', zIndex: 100, paddingHorizontal: 10 },
});

/** Shows the oldest waiting notification over every screen. */
export function PopupNotificationView() {
  const dispatch = useAppDispatch();
  const { visible, notifications } = useSlice(popupSlice);
  const { top, left, right } = useEdges();
  const [first] = notifications;
  const spoken = useSpoken(visible && first ? [first.title, first.message].filter(Boolean).join('. ') : '');
  const [height, setHeight] = useState(0);
  const covered = visible && first && !first.isBrief ? height + BELOW_HEADER : 0;
  useEffect(() => {
    coverScreens(covered);
    return () => coverScreens(0);
  }, [covered]);
  if (!visible || !first) return null;

  const press = () => {
    // The server does not know the app's own notices.
    if (!first.localNotification) void dispatch(markNotificationsAsApproved([first.id]));
    performOnPressActions(first.eventId, first);
  };
  const dismissAll = () => {
    trackEvent({ action: 'Notification dismissed - all' });
    dispatch(removeAllPopupNotifications());
  };
  return (
    <View
      pointerEvents="box-none"
      role="alert"
      {...spoken}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.layer, { top: top + HEADER, left, right }]}
    >
      <PopupNotificationItem
        // Draws each notification anew. Otherwise it would appear where the last one was swiped to.
        key={first.id}
        id={first.id}
        title={first.title ?? ''}
        message={first.message ?? ''}
        notificationType={first.notificationType}
        onPress={press}
        onDismiss={(id) => dispatch(removePopupNotification({ id }))}
      />
      {notifications.length > 1 && (
        <DismissAllButton
          notificationCount={notifications.length}
          notificationType={first.notificationType}
          action={dismissAll}
        />
      )}
    </View>
  );
}
