import { showDialog } from '../dialog';
import { files } from '../files';
import { keyValue } from '../keyValue';
import type { OtherApps } from './contract';

/** A browser plays a phone, and remembers which apps were installed, with their versions. */
const ITEM = 'installedApps';

const installed = async (): Promise<Readonly<Record<string, string>>> => JSON.parse((await keyValue.get(ITEM)) ?? '{}');

const isInstalled = async (packageName: string): Promise<boolean> => Object.hasOwn(await installed(), packageName);

/** The first line of a sandbox package says what it is. */
const FIRST_LINE = /^PK(\{.*\})\n/;

/** Takes the place of what a phone would open for this. Whatever the user answers, they come back to the app. */
const ask = (title: string, message: string, packageName: string, version: string) => {
  const comeBack = () => document.dispatchEvent(new Event('visibilitychange'));
  const install = async () => {
    await keyValue.set(ITEM, JSON.stringify({ ...(await installed()), [packageName]: version }));
    comeBack();
  };
  showDialog({
    title,
    message,
    buttons: [
      { text: 'Cancel', onPress: comeBack },
      { text: 'Install', onPress: () => void install() },
    ],
  });
};

export const otherApps: OtherApps = {
  isInstalled,
  versionOf: async (packageName) => (await installed())[packageName],
  start: async (packageName, extras) => {
    if (!(await isInstalled(packageName))) throw new Error(`${packageName} is not installed`);
    // A browser sends nothing that stands behind the "#".
    const address = `/companion/${packageName}#${encodeURIComponent(JSON.stringify(extras))}`;
    window.open(address, '_blank', 'noopener');
  },
  install: async (path) => {
    const [, description] = FIRST_LINE.exec(await files.readText(path)) ?? [];
    if (!description) throw new Error('There was a problem while parsing the package');
    const { packageName, version } = JSON.parse(description);
    ask('Package installer', `Do you want to install ${packageName} ${version}?`, packageName, version);
  },
  // The store always has a newer version.
  openStore: async (packageName) => ask('Google Play', packageName, packageName, new Date().toISOString()),
};
