export const FirstAppRun = {};
