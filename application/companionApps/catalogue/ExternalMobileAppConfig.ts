/** Every field may be missing. */
export interface CompanionAppOptions {
  readonly skipSourceValidation?: boolean;
  readonly sendCookiesWithDownloadRequest?: boolean;
  readonly sendTokenWithDownloadRequest?: boolean;
  readonly sendCustomNetscalerCookiesForDownload?: boolean;
  /** The address of a gateway that the app has for itself. */
  readonly customNetscaler?: string;
  readonly host?: string;
  readonly tokenEndpoint?: string;
  readonly apkUrlDownloadEndpoint?: string;
  /** The address of the package for each access group. */
  readonly idmGroupsApkMap?: Readonly<Record<string, string>>;
  /** Set when the app comes from the Google Play store only. */
  readonly googlePlayStoreSource?: string | boolean;
}

/** A companion app as the integration manager describes it. A flag counts only when it is exactly true. */
export interface ExternalMobileAppConfig {
  readonly id: string;
  readonly platform: string;
  readonly nameShort: string;
  readonly nameLong: string;
  readonly description: string;
  readonly version: string;
  readonly packageName: string;
  readonly apkFileDownloadUrl: string;
  readonly apkFileName: string;
  /** Bytes, in digits; may be empty. */
  readonly requiredSpaceToInstall: string;
  readonly cookiesPermission?: boolean;
  readonly tokenPermission?: boolean;
  readonly sendRequesterBundleId?: boolean;
  readonly sendOfflineModeFlag?: boolean;
  readonly sendUserSignum?: boolean;
  /** One of them is enough; without any the app is for everybody. */
  readonly requiredIdmGroups: readonly string[];
  readonly customConfig?: CompanionAppOptions;
}
