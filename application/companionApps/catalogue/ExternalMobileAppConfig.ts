/** What only some companion apps need. */
export interface CompanionAppOptions {
  readonly skipSourceValidation?: boolean;
  readonly sendCookiesWithDownloadRequest?: boolean;
  readonly sendTokenWithDownloadRequest?: boolean;
  readonly sendCustomNetscalerCookiesForDownload?: boolean;
  /** The address of the app's own gateway. */
  readonly customNetscaler?: string;
  readonly host?: string;
  readonly tokenEndpoint?: string;
  readonly apkUrlDownloadEndpoint?: string;
  /** The address of the package for each access group. */
  readonly idmGroupsApkMap?: Readonly<Record<string, string>>;
  /** Set when the app can only be installed from the Google Play store. */
  readonly googlePlayStoreSource?: string | boolean;
}

/** A companion app as the integration manager describes it. A flag counts only when it is exactly `true`. */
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
  /** Bytes as a text, which may be empty. */
  readonly requiredSpaceToInstall: string;
  readonly cookiesPermission?: boolean;
  readonly tokenPermission?: boolean;
  readonly sendRequesterBundleId?: boolean;
  readonly sendOfflineModeFlag?: boolean;
  readonly sendUserSignum?: boolean;
  /** A user needs one of these groups. When there are none, everybody may use the app. */
  readonly requiredIdmGroups?: readonly string[];
  readonly customConfig?: CompanionAppOptions;
}
