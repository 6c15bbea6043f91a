import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Paths } from 'expo-file-system';
import { getFreeDiskStorageAsync } from 'expo-file-system/legacy';
import { getCalendars, getLocales } from 'expo-localization';
import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';
import { keyValue } from '../keyValue';
import { newUuid } from '../random';
import type { DeviceInformation } from './contract';

const ID_ITEM = 'deviceId';

/** On a new iPhone the user finds all that the old one had. Both may stay in use, so each needs its own id. */
const STAYS_HERE = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

function secureId(): string {
  const stored = SecureStore.getItem(ID_ITEM);
  if (stored) return stored;
  const made = newUuid();
  SecureStore.setItem(ID_ITEM, made, STAYS_HERE);
  return made;
}

/**
 * The platforms' own ids change when the app is installed again or the phone is reset, so the app keeps its own. Some
 * Android phones lose the key to it: then its copy counts, and only then, since that goes along to a new phone.
 */
function storedDeviceId(): string {
  const copy = keyValue.getSync(ID_ITEM);
  let current: string;
  try {
    current = secureId();
  } catch {
    current = copy ?? newUuid();
  }
  if (current !== copy) keyValue.setSync(ID_ITEM, current);
  return current;
}

let id: string | undefined;

export const deviceInformation: DeviceInformation = {
  bundleId: Application.applicationId ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  appBuild: Application.nativeBuildVersion ?? '',
  // Some Android phones tell the number of their build in place of the name.
  systemName: Platform.OS === 'ios' ? (Device.osName ?? '') : 'Android',
  systemVersion: Device.osVersion ?? '',
  manufacturer: Device.manufacturer ?? '',
  model: Device.modelName ?? '',
  apiLevel: String(Device.platformApiLevel ?? ''),
  isTablet: Device.deviceType === Device.DeviceType.TABLET,
  platform: Platform.OS === 'ios' ? 'ios' : 'android',
  deviceId: () => {
    id ??= storedDeviceId();
    return id;
  },
  locales: () =>
    getLocales().map(({ languageCode, regionCode }) => ({
      languageCode: languageCode ?? '',
      regionCode: regionCode ?? '',
    })),
  timezone: () => getCalendars()[0]?.timeZone ?? 'UTC',
  totalMemory: async () => Device.totalMemory ?? 0,
  maxMemory: async () => Device.getMaxMemoryAsync().catch(() => 0),
  totalDiskCapacity: async () => Paths.totalDiskSpace,
  // The newer way counts as free what Android keeps back for itself.
  freeDiskStorage: getFreeDiskStorageAsync,
};
