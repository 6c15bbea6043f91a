import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import { trackEvent } from '../../../base/statistics';
import { headerRoom, noticeRoom } from '../../../components/layout/noticeRoom';
import { useEdges } from '../../../components/layout/useEdges';
import { inBrowsers } from '../../../components/Text/spoken';
import { performOnPressActions } from '../../frame/notifications/push/pushListeners';
import { markNotificationsAsApproved, removeAllPopupNotifications, removePopupNotification } from './actions';
import { DismissAllButton } from './DismissAllButton';
import { PopupNotificationItem } from './PopupNotificationItem';
import { popupSlice } from './slice';

/** As high as a header with one line, for the screens that have none. */
const HEADER = 56;
/** Above the notice, and below it. */
const GAP = 4;

const styles = StyleSheet.create({
  layer: { position: 'absolute', zIndex: 100, paddingHorizontal: 10 },
});

/** Shows the oldest waiting notification over every screen. */
export function PopupNotificationView() {
  const dispatch = useAppDispatch();
  const { visible, notifications } = useSlice(popupSlice);
  const { top, left, right } = useEdges();
  const [first] = notifications;
  // Nothing covers the back button and the title.
  const header = Math.max(headerRoom.useHeight(), top + HEADER);
  const [height, setHeight] = useState(0);
  const covered = visible && first && !first.isBrief ? height + 2 * GAP : 0;
  useEffect(() => {
    noticeRoom.take(covered);
    return () => noticeRoom.take(0);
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
      {...inBrowsers}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.layer, { top: header + GAP, left, right }]}
    >
      <PopupNotificationItem
        // A new card for each notification. Otherwise it would appear where the last one was swiped to, and nobody would
        // hear the same text again.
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
