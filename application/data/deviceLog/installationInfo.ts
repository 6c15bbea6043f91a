import { Logger } from '../../../base/log/Logger';
import { deviceInfoPropsAsync } from '../../../base/utils/deviceInfo';
import { getActiveModule, packageVersion } from '../modules';
import { addRow } from './logStore';
import { type DeviceLogRow, newRow } from './rows';

const logger = new Logger('InstallationInfo');

/** Describes the phone and what runs on it. */
export async function getInstalationInfo() {
  const { activeModule, codePushPkg } = await getActiveModule();
  return {
    activeModuleId: activeModule.id,
    activeModuleName: activeModule.name,
    activeModuleDescription: activeModule.description,
    activeModuleTargetVersion: codePushPkg?.appVersion ?? '',
    activeModulePackageVersion: packageVersion(codePushPkg?.appVersion, codePushPkg?.label),
    ...(await deviceInfoPropsAsync()),
  };
}

const getLines = async () =>
  Object.entries(await getInstalationInfo()).map(([field, value]) => `${field}: ${value ?? ''}`);

export const getInstallationInfoLogs = async (): Promise<readonly DeviceLogRow[]> =>
  (await getLines()).map((line, position) => ({
    ...newRow('log', `[InstallationInfo] ${line}`, position),
    color: '#FFF',
  }));

/** Writes this description into the device log only, or wherever the app logs. */
export async function logInstalationInfo(deviceLogOnly = false): Promise<void> {
  for (const line of await getLines()) {
    if (deviceLogOnly) addRow('log', `[InstallationInfo] ${line}`);
    else logger.log(line);
  }
}
