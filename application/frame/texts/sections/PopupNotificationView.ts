export const PopupNotificationView = {
  DismissAllButton: 'Dismiss all {{notificationCount}}',
};
