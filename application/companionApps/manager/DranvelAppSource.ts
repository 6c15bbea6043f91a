import { authSessionData, type CompanionAppOptions, type ExternalMobileAppConfig } from '../catalogue';
import { invalid, VALID, type ValidationResult } from '../editions';

/** The package for the first group of the catalogue's list that the user is in. */
function getDranvelDownloadUrlData({ idmGroupsApkMap = {} }: CompanionAppOptions = {}) {
  const own = authSessionData.getUserIdmGroups() ?? [];
  const found = Object.entries(idmGroupsApkMap).find(([group]) => own.includes(group));
  return found && { apkFileDownloadUrl: found[1] };
}

/** Apps of which each access group gets an edition of its own. */
export const DranvelAppSource = {
  isDranvel: ({ customConfig }: ExternalMobileAppConfig): boolean => Boolean(customConfig?.idmGroupsApkMap),
  getDranvelDownloadUrlData,
  validate: ({ customConfig }: ExternalMobileAppConfig): ValidationResult =>
    getDranvelDownloadUrlData(customConfig) ? VALID : invalid('User does not have proper IDM role.'),
};
