export { answerWaitingApp, answerWhileRunning } from './answerWaitingApp';
export { getExtras } from './getExtras';

/** Opens the companion app with that id of the catalogue, or the wizard that installs it. */
export const requestLaunchApp = async (appId: string): Promise<void> =>
  (await import('./AppLauncher')).requestLaunchApp(appId);
