import { TurboModuleRegistry } from 'react-native';
import type { Spec } from 'react-native-launcher-kit/lib/typescript/NativeLauncherKit';
import { askScreen } from '../activities/ownScreens';
import { openLink } from '../links';
import { openFile } from '../share';
import type { OtherApps } from './contract';

// If a start fails, the library's own helpers write the extras to the console.
const kit = TurboModuleRegistry.get<Spec>('LauncherKit');

const isInstalled = async (packageName: string): Promise<boolean> =>
  (await kit?.isPackageInstalled(packageName)) ?? false;

export const otherApps: OtherApps = {
  isInstalled,
  versionOf: async (packageName) => {
    // If an app's name holds a quotation mark, the list is not valid JSON.
    const list = (await kit?.getApps(true, false)) ?? '';
    const from = list.indexOf(`"packageName": "${packageName}"`);
    return from < 0 ? undefined : /"version": "([^"]*)"/.exec(list.slice(from))?.[1];
  },
  start: async (packageName, extras) => {
    const isStarted = await askScreen('Start', { data: `package:${packageName}`, extras });
    if (!isStarted) throw new Error(`${packageName} could not be started`);
  },
  install: (path) => openFile(path, 'application/vnd.android.package-archive'),
  openStore: (packageName) => openLink(`market://details?id=${encodeURIComponent(packageName)}`),
};
