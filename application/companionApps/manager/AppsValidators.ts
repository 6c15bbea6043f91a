import { Logger } from '../../../base/log/Logger';
import { httpFetch } from '../../../device/http';
import type { ExternalMobileAppConfig } from '../catalogue';
import {
  CONFIGURATION_ERROR,
  EQuorinLogic,
  invalid,
  isSiteIntegration,
  QuorinLogic,
  VALID,
  type ValidationResult,
} from '../editions';
import { AsyncArrayFilter } from './AsyncArrayFilter';
import { DranvelAppSource } from './DranvelAppSource';

const logger = new Logger('AppsValidator');

const PATIENCE = 15_000;

type App = ExternalMobileAppConfig;
type Field = keyof App;

const REQUIRED: readonly Field[] = [
  'platform',
  'nameShort',
  'nameLong',
  'description',
  'version',
  'packageName',
  'apkFileDownloadUrl',
  'apkFileName',
  'requiredIdmGroups',
];

export const googlePlayAppSource = {
  isGooglePlaySource: ({ customConfig }: App): boolean => Boolean(customConfig?.googlePlayStoreSource),
  validate: (): ValidationResult => VALID,
};

function checkForEmptyOrUndefined(app: App, field: Field, errors: string[]): void {
  if (!app[field]) errors.push(`Undefined or null ${field}`);
}

function checkForEmptyOrUndefinedProperties(app: App, fields: readonly Field[], errors: string[]): void {
  for (const field of fields) checkForEmptyOrUndefined(app, field, errors);
}

async function checkResourceEndpoint({ nameShort, apkFileDownloadUrl }: App, errors: string[]): Promise<void> {
  const problem = `${nameShort} source head request error`;
  try {
    const answer = await httpFetch(apkFileDownloadUrl, { method: 'HEAD', deadline: Date.now() + PATIENCE });
    if (answer.ok) return;
    errors.push(`${problem}. Url: ${answer.url}; Status: ${answer.status}; Message: ${answer.statusText}`);
  } catch (error) {
    logger.error(`${problem}: ${Logger.formatErrorLog(error)}`);
    errors.push(problem);
  }
}

async function validateDefault(app: App): Promise<ValidationResult> {
  const errors: string[] = [];
  checkForEmptyOrUndefinedProperties(app, REQUIRED, errors);
  if (app.apkFileDownloadUrl) await checkResourceEndpoint(app, errors);
  if (!errors.length) return VALID;
  logger.error(`${app.nameShort} default validation errors: ${errors.join('; ')}`);
  return invalid(CONFIGURATION_ERROR);
}

async function validate(app: App): Promise<ValidationResult> {
  if (isSiteIntegration(app)) return (QuorinLogic.isQuorin(app) ? QuorinLogic : EQuorinLogic).validate(app);
  if (DranvelAppSource.isDranvel(app)) return DranvelAppSource.validate(app);
  if (googlePlayAppSource.isGooglePlaySource(app)) return googlePlayAppSource.validate();
  return validateDefault(app);
}

/** Leaves out the apps that cannot be installed, and calls `onInvalid` with the reason for each. */
const removeInvalidApps = (
  apps: readonly App[],
  onInvalid: (app: App, message: string) => void,
): Promise<readonly App[]> =>
  AsyncArrayFilter(apps, async (app) => {
    if (app.customConfig?.skipSourceValidation === true) return true;
    const result = await validate(app);
    logger.info(`${app.nameShort} validation result: ${JSON.stringify(result)}`);
    if (!result.isOk) onInvalid(app, result.error.message ?? '');
    return result.isOk;
  });

export const AppsValidators = {
  removeInvalidApps,
  checkForEmptyOrUndefinedProperties,
  checkForEmptyOrUndefined,
  checkResourceEndpoint,
};
