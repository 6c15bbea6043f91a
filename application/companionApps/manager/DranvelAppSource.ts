import { authSessionData, type CompanionAppOptions, type ExternalMobileAppConfig } from '../catalogue';
import { invalid, VALID, type ValidationResult } from '../editions';

/** The user may be in several groups: the first one in the catalogue's list decides which package they get. */
function getDranvelDownloadUrlData({ idmGroupsApkMap = {} }: CompanionAppOptions = {}) {
  const own = authSessionData.getUserIdmGroups() ?? [];
  const found = Object.entries(idmGroupsApkMap).find(([group]) => own.includes(group));
  return found && { apkFileDownloadUrl: found[1] };
}

/** Apps that have an edition for each access group. */
export const DranvelAppSource = {
  isDranvel: ({ customConfig }: ExternalMobileAppConfig): boolean => Boolean(customConfig?.idmGroupsApkMap),
  getDranvelDownloadUrlData,
  validate: ({ customConfig }: ExternalMobileAppConfig): ValidationResult =>
    getDranvelDownloadUrlData(customConfig) ? VALID : invalid('User does not have proper IDM role.'),
};
