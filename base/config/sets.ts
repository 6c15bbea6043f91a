import { deviceInformation } from '../../device/info';
import { buildSettings } from './buildSettings';
import { companionAppEntries, sandboxApps } from './companionApps';
import { CONFIG_ENVIRONMENTS, DEBUG_NETSCALER, PROD_NETSCALER } from './constants';

export function buildAzureConfiguration(clientId: string, base: string, isVersion2 = true) {
  return {
    AZURE_TENANT_ID: buildSettings.AZURE_TENANT_ID,
    AZURE_CLIENT_ID: clientId,
    AZURE_ISSUER: `${buildSettings.AZURE_AUTHORITY}/${buildSettings.AZURE_TENANT_ID}${isVersion2 ? '/v2.0' : ''}`,
    COOKIES_EXCHANGE_ENDPOINT: `${base}/openid/cookies`,
    AZURE_REDIRECT_URI: `${deviceInformation.bundleId}://oauth/redirect`,
    AZURE_SCOPES: ['openid', 'profile', `${clientId}/.default`],
  };
}

interface Differences {
  readonly CONFIG_ENVIRONMENT: keyof typeof CONFIG_ENVIRONMENTS;
  readonly SLACK_USERNAME: string;
  readonly SIGNALR_HUB_NAME: string;
  readonly NETSCALER_TYPE: string;
  readonly SITE_ID: number;
}

function buildSet({ CONFIG_ENVIRONMENT, SLACK_USERNAME, SIGNALR_HUB_NAME, NETSCALER_TYPE, SITE_ID }: Differences) {
  const base = buildSettings.VANTOR_URL;
  return {
    VANTOR_AUTHORIZATION_HEADER: 'KELT_Authorization',
    AzureConfiguration: buildAzureConfiguration(buildSettings.AZURE_CLIENT_ID, base),
    netScaler: {
      NETSCALER_URL: buildSettings.NETSCALER_URL,
      VANTOR_URL: base,
      MAINTAIN_SESSION_PING_ENDPOINT: `${base}/dispatcher-api/api/ping`,
      ACCOUNT_MANAGEMENT_URL: buildSettings.ACCOUNT_MANAGEMENT_URL,
      NETSCALER_TYPE,
      NET_SCALER_TYPES: { DEBUG_NETSCALER, PROD_NETSCALER },
    },
    DATABASE_API_URL: `${base}/sync`,
    /** The servers get this many milliseconds to make databases before the app first looks whether one is ready. */
    DATABASES_FIRST_LOOK: 30_000,
    GROUP_ASSIGNMENT_URL: `${base}/ma-api/api`,
    MODULE_MANAGER_API_URL: `${base}/modules-api/api`,
    FEEDBACK_API_URL: `${base}/feedback/api`,
    DISPATCHER_ADDRESS: `${base}/dispatcher-api/api/dispatcher/`,
    USER_PROFILE_SERVICE_URL: `${base}/upm-api`,
    ATOMIC_QUERY_SERVICE_ADDRESS: `${base}/aqs-api`,
    INTEGRATION_MANAGER_API_URL: `${base}/emam-api/api`,
    VIP_INTEGRATION_URI: `${base}/vip/api`,
    PERMISSION_MANAGER_URL: `${base}/capability-manager-api/api`,
    identityService: {
      URL: `${base}/identity`,
      CLIENT_ID: buildSettings.IDENTITY_CLIENT_ID,
      CLIENT_SECRET: buildSettings.CLIENT_SECRET,
    },
    /** What the home screen lists under "Apps". */
    companionApps: companionAppEntries(buildSettings.COMPANION_APPS),
    portalAccount: buildSettings.PORTAL_ACCOUNT,
    CARRIER_STATUS_URI: `${base}/cm-backend/api`,
    SLACK_WEBHOOK_URL: buildSettings.SLACK_WEBHOOK_URL,
    SLACK_CHANNEL: '#rezovodoziv_logs',
    SLACK_USERNAME,
    MINIMAL_LOG_LEVEL: 1,
    pushNotifications: {
      NEGOTIATION_SERVICE_URL: `${base}/com-notification-manager-signalr-dotnet`,
      NOTIFIACATIONS_MANAGER: `${base}/com-notification-manager-core-dotnet`,
      SIGNALR_HUB_NAME,
      TARGET_ID: 'VANTOR_NOTIF_ID',
      MODULES_ACCESS_CHANGED_ID: 'MODULES_ACCESS_CHANGED_ID',
    },
    matomoConfiguration: { BACKEND_ADDRESS: `${base}/matomo/matomo.php`, SITE_ID },
    CONFIG_ENVIRONMENTS,
    CONFIG_ENVIRONMENT,
  };
}

/** A companion app as the integration manager describes it. */
export type ExternalAppRecord = Readonly<Record<string, unknown>>;

export type Configuration = ReturnType<typeof buildSet> & {
  readonly VANTOR_CONFIG_SET: string;
  /** Takes the companion apps from the list below, not from the stored one. Only for the debug set, as the next two. */
  readonly forceUseStaticExternalApps?: boolean;
  readonly useStaticExternalAppsInDebug?: boolean;
  readonly staticExternalApplicationsConfigs?: readonly ExternalAppRecord[];
};

const sampleApp = (number: number): ExternalAppRecord => ({
  id: `sample-${number}`,
  platform: 'android',
  nameShort: `Sample ${number}`,
  nameLong: `Sample companion app ${number}`,
  description: 'Shows how a companion app is described.',
  version: `1.${number}.0`,
  packageName: `com.tolvane.sample${number}`,
  apkFileDownloadUrl: `${buildSettings.VANTOR_URL}/samples/${number}.apk`,
  apkFileName: `sample${number}.apk`,
  requiredSpaceToInstall: '',
  cookiesPermission: false,
  tokenPermission: false,
  sendRequesterBundleId: true,
  requiredIdmGroups: [],
  customConfig: {},
});

const sets = {
  debug: () => ({
    ...buildSet({
      CONFIG_ENVIRONMENT: 'DEBUG',
      SLACK_USERNAME: 'vantor_vav',
      SIGNALR_HUB_NAME: 'vantor_vav',
      NETSCALER_TYPE: DEBUG_NETSCALER,
      SITE_ID: 2,
    }),
    // The sandbox makes databases at once.
    DATABASES_FIRST_LOOK: 2000,
    companionApps: buildSettings.COMPANION_APPS ? companionAppEntries(buildSettings.COMPANION_APPS) : sandboxApps,
    forceUseStaticExternalApps: false,
    useStaticExternalAppsInDebug: false,
    staticExternalApplicationsConfigs: [1, 2, 3, 4, 5, 6, 7].map(sampleApp),
  }),
  devddm: () =>
    buildSet({
      CONFIG_ENVIRONMENT: 'DEVDDM',
      SLACK_USERNAME: 'rezovodoziv_devddm',
      SIGNALR_HUB_NAME: 'vantor_vav',
      NETSCALER_TYPE: DEBUG_NETSCALER,
      SITE_ID: 2,
    }),
  devram: () =>
    buildSet({
      CONFIG_ENVIRONMENT: 'DEVRAM',
      SLACK_USERNAME: 'rezovodoziv_devram',
      SIGNALR_HUB_NAME: 'vantor_ram',
      NETSCALER_TYPE: DEBUG_NETSCALER,
      SITE_ID: 2,
    }),
  stage: () =>
    buildSet({
      CONFIG_ENVIRONMENT: 'STAGE',
      SLACK_USERNAME: 'rezovodoziv_stage',
      SIGNALR_HUB_NAME: 'vantor_acc',
      NETSCALER_TYPE: PROD_NETSCALER,
      SITE_ID: 2,
    }),
  prod: () =>
    buildSet({
      CONFIG_ENVIRONMENT: 'PROD',
      SLACK_USERNAME: 'rezovodoziv_prod',
      SIGNALR_HUB_NAME: 'vantor_vesk_prod',
      NETSCALER_TYPE: PROD_NETSCALER,
      SITE_ID: 4,
    }),
};

const BASE_IDENTIFIER = 'com.tolvane.vesk.vantor';

const isSetName = (name: string): name is keyof typeof sets => Object.hasOwn(sets, name);

/** Each environment's build has its own package identifier. An unknown one gets the debug set. */
export function chooseConfiguration(bundleId: string): Configuration {
  const name = bundleId === BASE_IDENTIFIER ? 'prod' : bundleId.replace(`${BASE_IDENTIFIER}.`, '');
  return { ...sets[isSetName(name) ? name : 'debug'](), VANTOR_CONFIG_SET: name };
}
