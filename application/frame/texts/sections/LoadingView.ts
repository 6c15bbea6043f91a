export const LoadingView = {};
