import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { DataAccess } from '../../data/access';
import type { ExternalMobileAppConfig } from './ExternalMobileAppConfig';

const logger = new Logger('AppsConfigRepository');

const EXTERNAL_MOBILE_APPLICATIONS_CONFIG_KEY = 'EXTERNAL_MOBILE_APPLICATIONS_CONFIG_KEY';

type Catalogue = readonly ExternalMobileAppConfig[];

/** The service may write null for what an app does not have. That counts as missing. */
const withoutNulls = (apps: Catalogue): Catalogue => JSON.parse(JSON.stringify(apps), (_, value) => value ?? undefined);

/** The stored catalogue, which comes from the last sign-in that could fetch one. */
export async function getExternalMobileApps(): Promise<Catalogue> {
  const { forceUseStaticExternalApps, staticExternalApplicationsConfigs } = config;
  if (forceUseStaticExternalApps && staticExternalApplicationsConfigs) {
    logger.info('Loading static config for external apps');
    return staticExternalApplicationsConfigs as unknown as Catalogue;
  }
  return withoutNulls((await DataAccess.async.getGlobalItem(EXTERNAL_MOBILE_APPLICATIONS_CONFIG_KEY)) || []);
}

/** Without a list the stored catalogue stays; an empty list replaces it. */
export async function storeExternalMobileApps(apps?: Catalogue): Promise<void> {
  if (Array.isArray(apps)) await DataAccess.async.setGlobalItem(EXTERNAL_MOBILE_APPLICATIONS_CONFIG_KEY, apps);
}

export const getAppConfigById = async (id: string): Promise<ExternalMobileAppConfig | undefined> =>
  (await getExternalMobileApps()).find((app) => app.id === id);

export const getAppConfigByPackageName = async (packageName: string): Promise<ExternalMobileAppConfig | undefined> =>
  (await getExternalMobileApps()).find((app) => app.packageName === packageName);

export const AppsConfigRepository = {
  getExternalMobileApps,
  storeExternalMobileApps,
  getAppConfigById,
  getAppConfigByPackageName,
};
