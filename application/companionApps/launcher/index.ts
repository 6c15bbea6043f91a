export { answerWaitingApp, answerWhileRunning } from './answerWaitingApp';
export { getExtras } from './getExtras';

/** Opens the companion app with this id in the catalogue, or the wizard that installs it. */
export const requestLaunchApp = async (appId: string): Promise<void> =>
  (await import('./AppLauncher')).requestLaunchApp(appId);
