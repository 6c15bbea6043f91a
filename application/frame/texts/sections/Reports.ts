export const Reports = {};
