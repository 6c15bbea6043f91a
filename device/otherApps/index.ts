import { TurboModuleRegistry } from 'react-native';
import type { Spec } from 'react-native-launcher-kit/lib/typescript/NativeLauncherKit';
import { openLink } from '../links';
import { openFile } from '../share';
import type { OtherApps } from './contract';

// The library's own helpers write what an app is started with to the console when that fails.
const kit = TurboModuleRegistry.get<Spec>('LauncherKit');

/** How Android marks the screen that an icon opens. */
const ICON = 'android.intent.category.LAUNCHER';

const isInstalled = async (packageName: string): Promise<boolean> =>
  (await kit?.isPackageInstalled(packageName)) ?? false;

export const otherApps: OtherApps = {
  isInstalled,
  versionOf: async (packageName) => {
    // The list is no JSON as soon as the name of any app holds a quotation mark.
    const list = (await kit?.getApps(true, false)) ?? '';
    const from = list.indexOf(`"packageName": "${packageName}"`);
    return from < 0 ? undefined : /"version": "([^"]*)"/.exec(list.slice(from))?.[1];
  },
  start: async (packageName, extras) => {
    if (!(await isInstalled(packageName))) throw new Error(`${packageName} is not installed`);
    const texts = Object.entries(extras).flatMap(([name, value]) =>
      value === undefined || value === null ? [] : [[name, String(value)]],
    );
    kit?.launchApplication(packageName, { category: ICON, extras: Object.fromEntries(texts) });
  },
  install: (path) => openFile(path, 'application/vnd.android.package-archive'),
  openStore: (packageName) => openLink(`market://details?id=${encodeURIComponent(packageName)}`),
};
