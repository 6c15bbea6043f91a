export const CpriView = {};
