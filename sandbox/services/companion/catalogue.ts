import { GROUPS } from '../../people';
import { type World, worldPart } from '../../world';

interface CatalogueApp {
  readonly id: string;
  readonly packageName: string;
  readonly nameShort: string;
  version: string;
  readonly customConfig?: Readonly<Record<string, unknown>>;
  readonly [more: string]: unknown;
}

const app = (number: number, nameShort: string, description: string, details: object): CatalogueApp => ({
  id: `5c0000000000000000000a${String(number).padStart(2, '0')}`,
  platform: 'android',
  nameShort,
  nameLong: `${nameShort} for field engineers`,
  description,
  version: '1.0.0',
  packageName: `com.tolvane.sandbox.app${number}`,
  apkFileDownloadUrl: '',
  apkFileName: '',
  requiredSpaceToInstall: '',
  cookiesPermission: false,
  tokenPermission: false,
  sendRequesterBundleId: true,
  sendOfflineModeFlag: true,
  sendUserSignum: true,
  requiredIdmGroups: [],
  ...details,
});

const packageOf = (number: number) => `/packages/com.tolvane.sandbox.app${number}.apk`;

const portal = (edition: string) => ({
  host: '/portal',
  tokenEndpoint: '/api/token',
  apkUrlDownloadEndpoint: `/api/package?edition=${edition}`,
});

/**
 * One app of each kind. What an app does not have is left out, empty or null. Their addresses are only paths, until
 * somebody asks for the catalogue.
 */
export const catalogue = worldPart<CatalogueApp[]>('companionApps', () => [
  app(1, 'Site photos', 'Pictures of a site visit, sorted by cabinet and unit.', {
    cookiesPermission: true,
    tokenPermission: true,
    customConfig: { googlePlayStoreSource: 'true' },
  }),
  app(2, 'Cable check', 'Measures antenna cables and keeps the results with the site.', {
    apkFileDownloadUrl: packageOf(2),
    apkFileName: 'cable-check.apk',
    requiredSpaceToInstall: '31457280',
    requiredIdmGroups: [GROUPS.engineers],
    customConfig: null,
  }),
  app(3, 'Tower safety', 'The check list before a climb, in the edition of your organisation.', {
    requiredIdmGroups: null,
    customConfig: { idmGroupsApkMap: { [GROUPS.engineers]: packageOf(3), 'idm-0a0000000001': '/packages/none.apk' } },
  }),
  app(4, 'QUORIN', 'Integrates new radio sites from the field.', {
    packageName: 'corvalen.tolvane.com.cvandroidgui',
    requiredIdmGroups: [GROUPS.engineers],
    customConfig: portal('standard'),
  }),
  app(5, 'E-QUORIN', 'Integrates new radio sites from the field, enhanced edition.', {
    packageName: 'com.tolvane.pallion.enhanced',
    requiredIdmGroups: [GROUPS.engineers],
    customConfig: portal('enhanced'),
  }),
  app(6, 'Battery log', 'Tests of backup batteries, with their history.', {
    apkFileDownloadUrl: '/batteries/package.apk',
    apkFileName: '../battery-log.apk',
    cookiesPermission: true,
    customConfig: {
      customNetscaler: '/batteries',
      sendCustomNetscalerCookiesForDownload: true,
      sendCookiesWithDownloadRequest: true,
      sendTokenWithDownloadRequest: true,
    },
  }),
]);

export const findApp = (world: World, packageName: string) =>
  world.read(catalogue).find((one) => one.packageName === packageName);

/** The catalogue with complete addresses. */
export const catalogueAt = (world: World, address: string): readonly CatalogueApp[] =>
  JSON.parse(JSON.stringify(world.read(catalogue)), (name, value) =>
    typeof value === 'string' && value.startsWith('/') && name !== 'tokenEndpoint' && name !== 'apkUrlDownloadEndpoint'
      ? address + value
      : value,
  );
