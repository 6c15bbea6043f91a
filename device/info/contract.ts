export interface DeviceLocale {
  readonly languageCode: string;
  readonly regionCode: string;
}

/** Facts about the phone and the installed app. Everything but the sizes answers at once. */
export interface DeviceInformation {
  readonly bundleId: string;
  readonly appVersion: string;
  readonly appBuild: string;
  readonly systemName: string;
  readonly systemVersion: string;
  readonly manufacturer: string;
  readonly model: string;
  readonly apiLevel: string;
  readonly isTablet: boolean;
  readonly platform: 'android' | 'ios' | 'web';
  /** The same text for the life of the installation. It has no "_": module instance ids are split there. */
  deviceId(): string;
  /** The user's languages, the preferred one first. */
  locales(): readonly DeviceLocale[];
  timezone(): string;
  totalMemory(): Promise<number>;
  maxMemory(): Promise<number>;
  totalDiskCapacity(): Promise<number>;
  /** Rejects when the platform cannot tell. */
  freeDiskStorage(): Promise<number>;
}
