import type { ServiceError } from '../../frame/requests/ServiceResponse';
import { authSessionData, type ExternalMobileAppConfig } from '../catalogue';
import { CONFIGURATION_ERROR, fetchApkDownloadUrlData, fetchQuorinWebPortalToken } from './QuorinIntegrationService';

/** What the portal says about a package. Fields that it left empty are missing. */
export interface PortalPackage {
  readonly version?: string;
  readonly nameShort?: string;
  readonly fileName?: string;
  readonly apkFileDownloadUrl?: string;
  readonly apkDownloadUrlExpirationDate?: string;
  readonly error?: ServiceError;
}

/** An error for the user to read. Its status is -1 when no server gave one. */
export interface AppValidationError {
  readonly status: number;
  readonly message: string;
}

export interface ValidationResult {
  readonly isOk: boolean;
  readonly error: AppValidationError | Record<string, never>;
}

export const VALID: ValidationResult = { isOk: true, error: {} };

export const invalid = (message: string, status = -1): ValidationResult => ({
  isOk: false,
  error: { status, message },
});

/** Asks the portal each time, since its token and addresses are valid for a short time only. */
export async function getApkDownloadUrlData({ customConfig = {} }: ExternalMobileAppConfig): Promise<PortalPackage> {
  const cookies = await authSessionData.getCookiesFromNetScaler();
  const granted = await fetchQuorinWebPortalToken(customConfig, cookies);
  if (!granted.ok) return { error: granted.error };
  const { ok, payload, error } = await fetchApkDownloadUrlData(
    customConfig,
    cookies,
    granted.payload?.data?.token ?? '',
  );
  if (!ok) return { error };
  const { version, name, filename, url, expires } = payload ?? {};
  return {
    ...(version && { version }),
    ...(name && { nameShort: name }),
    ...(filename && { fileName: filename }),
    ...(url && { apkFileDownloadUrl: url }),
    ...(expires && { apkDownloadUrlExpirationDate: expires }),
  };
}

/** Whether the portal would let the user download the app. */
export async function validate(app: ExternalMobileAppConfig): Promise<ValidationResult> {
  const { error, apkFileDownloadUrl } = await getApkDownloadUrlData(app);
  if (error) return invalid(error.message ?? CONFIGURATION_ERROR, error.status);
  return apkFileDownloadUrl ? VALID : invalid(CONFIGURATION_ERROR);
}
