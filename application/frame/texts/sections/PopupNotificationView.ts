export const PopupNotificationView = {
  Dismiss: 'Dismiss',
  DismissAllButton: 'Dismiss all {{notificationCount}}',
};
