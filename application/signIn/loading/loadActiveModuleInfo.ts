import type { AppDispatch } from '../../../base/store';
import { deviceInformation } from '../../../device/info';
import { getActiveModule, packageVersion } from '../../data/modules';
import { commonDataStateActions } from '../../frame/session';

/** Tells the app which module it runs, and in which version. */
export async function loadActiveModuleInfo(dispatch: AppDispatch): Promise<void> {
  const { activeModule, codePushPkg } = await getActiveModule();
  const { appBuild: buildNumber, appVersion: buildVersion } = deviceInformation;
  const moduleVersion = packageVersion(codePushPkg?.appVersion || buildVersion, codePushPkg?.label) || buildVersion;
  dispatch(
    commonDataStateActions.loadCodePushInfo({
      moduleName: activeModule.name ?? '',
      moduleVersion,
      buildNumber,
      buildVersion,
    }),
  );
  await dispatch(commonDataStateActions.setActiveModuleId(activeModule.id));
}
