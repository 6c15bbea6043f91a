export const InternetConnection = {};
