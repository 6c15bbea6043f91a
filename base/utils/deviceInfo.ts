import { deviceInformation as device } from '../../device/info';

const MEGABYTE = 1024 * 1024;
const sizeText = (bytes: number) => `${bytes} B (${Math.round(bytes / MEGABYTE)} MB)`;

// If the platform cannot tell a size, the record still has the rest.
const size = async (asked: Promise<number>) => sizeText(await asked.catch(() => 0));

export const getInterfaceType = () => 'Mobile';
export const getDeviceId = () => device.deviceId();
export const getDeviceModel = () => `${device.manufacturer} ${device.model}`;
export const getOperatingSystem = () => `${device.systemName} ${device.systemVersion}`;

export function deviceInfoProps() {
  const locale = device.locales()[0];
  return {
    bundleId: device.bundleId,
    appVersion: device.appVersion,
    appBuild: device.appBuild,
    systemName: device.systemName,
    systemVersion: device.systemVersion,
    deviceId: device.deviceId(),
    deviceLocale: locale?.languageCode ?? '',
    deviceCountry: locale?.regionCode ?? '',
    timezone: device.timezone(),
    isTablet: device.isTablet,
    deviceModel: device.model,
  };
}

export async function deviceInfoPropsAsync() {
  return {
    ...deviceInfoProps(),
    deviceManufacturer: device.manufacturer,
    APILevel: device.apiLevel,
    totalMemory: await size(device.totalMemory()),
    maxMemory: await size(device.maxMemory()),
    totalDiskCapacity: await size(device.totalDiskCapacity()),
    freeDiskStorage: await size(device.freeDiskStorage()),
  };
}

export const deviceInfo = {
  getInterfaceType,
  getDeviceId,
  getDeviceModel,
  getOperatingSystem,
  deviceInfoProps,
  deviceInfoPropsAsync,
};
