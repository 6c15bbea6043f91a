export { doAfterLoginOfflineAzure } from './offline';
export { doAfterLoginWithAzure } from './online';
