export const LoggerView = {};
