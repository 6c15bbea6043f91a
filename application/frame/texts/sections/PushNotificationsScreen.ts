export const PushNotificationsScreen = {};
