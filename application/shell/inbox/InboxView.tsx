import { useCallback, useEffect } from 'react';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import { LoadingOverlay } from '../../../components/LoadingOverlay';
import { VantorList } from '../../../components/VantorList';
import { performOnPressActions } from '../../frame/notifications/push/pushListeners';
import { NotificationStatus, type PushNotification } from '../../frame/notifications/types';
import { useOpening } from '../../frame/slices/useOpening';
import {
  fetchNotifications,
  markAllNotificationsAsApproved,
  markNotificationsAsApproved,
  setScreenOpen,
} from './actions';
import { PushNotificationListItem } from './PushNotificationListItem';
import { inboxSlice } from './slice';

const keyOf = ({ id }: PushNotification) => String(id);

export default function InboxView() {
  const dispatch = useAppDispatch();
  const inbox = useOpening(inboxSlice, markAllNotificationsAsApproved);
  const { loading, notifications, totalCount, fetchParams } = useSlice(inboxSlice);

  const refresh = useCallback(() => void inbox(fetchNotifications(true)), [inbox]);
  useEffect(() => {
    inbox(setScreenOpen());
    refresh();
  }, [inbox, refresh]);

  const loadMore = () => {
    if (!loading && totalCount > fetchParams.skip) void inbox(fetchNotifications());
  };

  const press = useCallback(
    (notification: PushNotification) => {
      const { id, eventId, status } = notification;
      if (id !== undefined && status !== NotificationStatus.APPROVED) {
        void dispatch(markNotificationsAsApproved([id], inbox));
      }
      performOnPressActions(eventId, notification);
    },
    [dispatch, inbox],
  );
  const draw = useCallback(
    (notification: PushNotification) => <PushNotificationListItem notif={notification} onPress={press} />,
    [press],
  );

  return (
    <>
      <VantorList
        data={notifications}
        keyExtractor={keyOf}
        customElementRenderer={draw}
        initialNumToRender={10}
        ItemSeparatorComponent={null}
        refreshing={loading}
        onRefresh={refresh}
        onEndReached={loadMore}
        onEndReachedThreshold={0.3}
      />
      <LoadingOverlay loading={loading} />
    </>
  );
}
