import { moveApp } from './appState';
import type { Device } from './Device';

/**
 * The system's browser, for the sign-in. When the user returns, iOS answers with the address and Android by an event.
 */
export function browserLibrary(device: Device, emit: (name: string, event: object) => void) {
  const answers = (url: string) =>
    new Promise((resolve) => {
      device.browserPage = {
        url,
        leave: (address) => resolve(address ? { type: 'success', url: address } : { type: 'cancel' }),
      };
    });

  const comesBack = async (url: string, { createTask = true } = {}) => {
    moveApp(device, emit, false);
    if (createTask) device.lastingPage ??= url;
    device.browserPage = {
      url: device.lastingPage ?? url,
      leave: (address) => {
        if (address) {
          // The main screen keeps this link, or an app that Android has ended meanwhile would never hear of it.
          device.openedBy = address;
          emit('url', { url: address });
        }
        moveApp(device, emit, true);
      },
    };
    return { type: 'opened' };
  };

  return device.system === 'ios'
    ? { openAuthSessionAsync: answers, dismissAuthSession: () => {} }
    : { openBrowserAsync: comesBack };
}
