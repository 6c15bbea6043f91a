import { randomUUID } from 'node:crypto';
import type { Device } from './Device';

/** Code that the updates library can choose: what the app was installed with, or a package. */
export interface StoredCode {
  readonly id: string;
  readonly time: number;
  readonly appVersion: string;
  /** The deployment that the library was pointed at when the code came. */
  readonly deployment: string;
  readonly manifestString: string;
}

const DEFAULT = 'sandbox-default';

/** A build of the app with the code that it brings. */
export function buildOf(appVersion: string, time: number): StoredCode {
  const id = randomUUID();
  const manifestString = JSON.stringify({ id, commitTime: time, assets: [] });
  return { id, time, appVersion, deployment: DEFAULT, manifestString };
}

/**
 * What the updates library has chosen to run, and remembers until the system ends the app: its `StartupProcedure`,
 * `RelaunchProcedure` and `LauncherSelectionPolicyFilterAware`.
 */
export class CodeChoice {
  running: StoredCode | undefined;
  /** Nothing fitted when the app started. The installed code runs all the same, but the library does not know it. */
  readonly isEmergency: boolean;

  constructor(private readonly device: Device) {
    // Only a start looks for newly installed code, a restart does not.
    if (this.replaces(device.build, this.newest())) device.knownBuild = device.build;
    this.running = this.newest();
    this.isEmergency = !this.running;
  }

  /** Whether the library takes code from outside in place of what it has: `LoaderSelectionPolicyFilterAware`. */
  replaces({ deployment, time }: StoredCode, other = this.running): boolean {
    if (!other) return true;
    if (deployment !== this.device.deployment) return false;
    return other.deployment !== deployment || time > other.time;
  }

  /** Chooses what runs after a restart. */
  chooseAnew(): void {
    if (this.device.system === 'android' && !this.running) {
      throw new Error('Cannot relaunch without a launched update.');
    }
    const next = this.newest();
    if (!next) throw new Error('No launchable update was found.');
    this.running = next;
  }

  /** Whether code runs that gets to its first picture. What does not is never chosen again: `ErrorRecoveryHandler`. */
  outlivesStart(): boolean {
    const { failedPackages, failingDeployment } = this.device;
    while (this.running && this.running.deployment === failingDeployment) {
      failedPackages.add(this.running.id);
      const next = this.newest();
      if (!next) return false;
      this.running = next;
    }
    return true;
  }

  /** The newest code that is for this version of the app, and came from where the library is pointed at now. */
  private newest(): StoredCode | undefined {
    const { build, codePackages, deployment, failedPackages, knownBuild } = this.device;
    const known = [...codePackages.values(), ...(knownBuild === build ? [build] : [])];
    return known
      .filter((code) => code.appVersion === build.appVersion && code.deployment === deployment)
      .filter(({ id }) => !failedPackages.has(id))
      .reduce<StoredCode | undefined>((newest, code) => (newest && newest.time > code.time ? newest : code), undefined);
  }
}

/** The native side of the updates library. It stores packages, but always runs the same code. */
export function updatesLibrary(device: Device, choice: CodeChoice, restart: () => void) {
  const { build } = device;
  const { running, isEmergency } = choice;

  const newest = async (): Promise<StoredCode | undefined> => {
    if (!device.hasNetwork) throw new Error('Unable to resolve host');
    const { deployment } = device;
    const answer = await fetch(`${device.sandbox}/updates/manifest`, {
      headers: { 'expo-channel-name': deployment, 'expo-runtime-version': build.appVersion },
    });
    if (answer.status !== 200) return undefined;
    const manifestString = await answer.text();
    const { id, createdAt, runtimeVersion: appVersion } = JSON.parse(manifestString);
    return { id, time: Date.parse(createdAt), appVersion, deployment, manifestString };
  };

  return {
    isEnabled: device.hasUpdates,
    isEmergencyLaunch: device.hasUpdates && isEmergency,
    isEmbeddedLaunch: running === build,
    // The sandbox's packages bring no pictures or fonts, so the app uses those that it was installed with.
    isUsingEmbeddedAssets: true,
    ...(running && { manifestString: running.manifestString, updateId: running.id, commitTime: running.time }),
    runtimeVersion: build.appVersion,
    channel: device.deployment,
    initialContext: {},
    setUpdateRequestHeadersOverride: (headers: Readonly<Record<string, string>> | null) => {
      if (!device.hasUpdates) throw new Error('Updates are not enabled');
      device.deployment = headers?.['expo-channel-name'] ?? DEFAULT;
    },
    checkForUpdateAsync: async () => {
      const found = await newest();
      if (!found) return { isAvailable: false, reason: 'noUpdateAvailableOnServer' };
      if (!choice.replaces(found)) return { isAvailable: false, reason: 'updateRejectedBySelectionPolicy' };
      if (device.failedPackages.has(found.id)) return { isAvailable: false, reason: 'updatePreviouslyFailed' };
      return { isAvailable: true, manifestString: found.manifestString };
    },
    fetchUpdateAsync: async () => {
      const found = await newest();
      if (!found || !choice.replaces(found)) return { isNew: false };
      device.codePackages.set(found.id, found);
      return { isNew: true, manifestString: found.manifestString };
    },
    reload: async () => {
      choice.chooseAnew();
      restart();
    },
  };
}
