import type { Device } from './Device';

/** The native side of the updates library. It stores packages, but always runs the same code. */
export function updatesLibrary(device: Device, restart: () => void) {
  const running = device.codePackages.get(device.deployment);

  const newest = async (): Promise<string | undefined> => {
    const answer = await fetch(`${device.sandbox}/updates/manifest`, {
      headers: { 'expo-channel-name': device.deployment, 'expo-runtime-version': '1.0.0' },
    });
    return answer.status === 200 ? answer.text() : undefined;
  };

  return {
    isEnabled: device.hasUpdates,
    isEmbeddedLaunch: !running,
    // The sandbox's packages bring no pictures or fonts, so the app uses those that it was installed with.
    isUsingEmbeddedAssets: true,
    manifestString: running ?? '{}',
    updateId: running && JSON.parse(running).id,
    runtimeVersion: '1.0.0',
    initialContext: {},
    setUpdateRequestHeadersOverride: (headers: Readonly<Record<string, string>> | null) => {
      device.deployment = headers?.['expo-channel-name'] ?? 'sandbox-default';
    },
    checkForUpdateAsync: async () => {
      const manifestString = await newest();
      if (!manifestString) return { isAvailable: false, reason: 'noUpdateAvailableOnServer' };
      if (manifestString === running) return { isAvailable: false, reason: 'updateRejectedBySelectionPolicy' };
      return { isAvailable: true, manifestString };
    },
    fetchUpdateAsync: async () => {
      const manifestString = await newest();
      if (!manifestString || manifestString === running) return { isNew: false };
      device.codePackages.set(device.deployment, manifestString);
      return { isNew: true, manifestString };
    },
    reload: async () => restart(),
  };
}
