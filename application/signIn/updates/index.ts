export {
  checkForUpdate,
  createCheckForUpdateCallback,
  type Describe,
  removeCheckForUpdateCallback,
  type ToggleSpinner,
  type UpdateCheckDone,
} from './CodePushUpdateCheck';
export { downloadDeployments } from './downloadDeployments';
export { FreeSpaceChecker } from './FreeSpaceChecker';
export { preInitClear } from './preInitClear';
export { type RollbackOptions, rollback } from './rollback';
