import type { Device } from './Device';

type Emit = (name: string, event: object) => void;

const stateOf = ({ isInFront }: Device) => ({ app_state: isInFront ? 'active' : 'background' });

/** What React Native knows of whether somebody looks at the app. */
export const appState = (device: Device) => ({
  getConstants: () => ({ initialAppState: stateOf(device).app_state }),
  getCurrentAppState: (answer: (state: object) => void) => answer(stateOf(device)),
});

/** The app goes to the background, or comes back to the front. An iPhone shows it in between without its focus. */
export function moveApp(device: Device, emit: Emit, isInFront: boolean): void {
  if (device.isInFront === isInFront) return;
  device.isInFront = isInFront;
  if (device.system === 'ios') emit('appStateDidChange', { app_state: 'inactive' });
  emit('appStateDidChange', stateOf(device));
}
