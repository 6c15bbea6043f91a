import { version } from '../../package.json';
import { keyValue } from '../keyValue';
import { newUuid } from '../random';
import type { DeviceInformation } from './contract';

const ID_ITEM = 'deviceId';

let id: string | undefined;

function storedDeviceId(): string {
  const stored = keyValue.getSync(ID_ITEM);
  if (stored) return stored;
  const made = newUuid();
  keyValue.setSync(ID_ITEM, made);
  return made;
}

// The app's start waits for the first answer, and a browser is slow to give it. So it is asked for here.
let first: Promise<StorageEstimate> | undefined = navigator.storage?.estimate?.();

async function estimate(): Promise<StorageEstimate> {
  const answer = first ?? navigator.storage?.estimate?.();
  first = undefined;
  if (!answer) throw new Error('This browser does not tell how much space is free');
  return answer;
}

export const deviceInformation: DeviceInformation = {
  bundleId: process.env.EXPO_PUBLIC_BUNDLE_ID || 'com.tolvane.vesk.vantor.debug',
  appVersion: process.env.EXPO_PUBLIC_APP_VERSION || version,
  appBuild: process.env.EXPO_PUBLIC_APP_BUILD || '1',
  systemName: 'Web',
  systemVersion: /(?:Chrome|Firefox|Version)\/([\d.]+)/.exec(navigator.userAgent)?.[1] ?? '',
  manufacturer: 'Browser',
  model: /(Firefox|Edg|Chrome|Safari)/.exec(navigator.userAgent)?.[1] ?? 'unknown',
  apiLevel: '',
  isTablet: false,
  platform: 'web',
  deviceId: () => {
    id ??= storedDeviceId();
    return id;
  },
  locales: () =>
    navigator.languages.map((tag) => {
      const [languageCode = '', regionCode = ''] = tag.split('-');
      return { languageCode, regionCode };
    }),
  timezone: () => Intl.DateTimeFormat().resolvedOptions().timeZone,
  totalMemory: async () => 0,
  maxMemory: async () => 0,
  totalDiskCapacity: async () => (await estimate()).quota ?? 0,
  freeDiskStorage: async () => {
    const { quota = 0, usage = 0 } = await estimate();
    return quota - usage;
  },
};
