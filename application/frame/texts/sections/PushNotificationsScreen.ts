export const PushNotificationsScreen = {
  Title: 'Notifications',
  NotificationsManagerResponse: {
    Title: 'Notifications Manager',
    ServiceResponseError: 'Unable to retrieve notifications from Notifications Manager service',
    ServiceResponseEmpty: 'There are no notifications to display at the moment',
  },
};
