// Read by build tools that strip no types: keep this file free of type syntax.
import { version } from './package.json';

const environments = ['debug', 'devddm', 'devram', 'stage', 'prod'];
const environment = process.env.APP_ENVIRONMENT || 'debug';

if (!environments.includes(environment)) {
  throw new Error(`APP_ENVIRONMENT is "${environment}", but must be one of ${environments.join(', ')}`);
}

// In a debug build, the sandbox stands in for these (`base/config/buildSettings.ts`). Users of other builds have none.
const needed = [
  'VANTOR_URL',
  'NETSCALER_URL',
  'ACCOUNT_MANAGEMENT_URL',
  'AZURE_AUTHORITY',
  'AZURE_TENANT_ID',
  'AZURE_CLIENT_ID',
  'IDENTITY_CLIENT_ID',
  'MAIL_DOMAIN',
  'REACHABILITY_URL',
  'MULTIFACTOR_ENROLLMENT_URL',
  'SUPPORT_URL',
  'SUPPORT_PHONE_GLOBAL',
  'SUPPORT_PHONE_NORTH_AMERICA',
].map((name) => `EXPO_PUBLIC_${name}`);

// A path leads a phone to the machine that built the app, and anybody on the way can read what goes by "http:".
const missing = [...needed, 'EXPO_PUBLIC_UPDATES_URL', 'EXPO_PUBLIC_SLACK_WEBHOOK_URL'].filter((name) => {
  const value = process.env[name];
  if (!value) return needed.includes(name);
  // Builds for the browser are given this path (`scripts/build.ts`).
  if (name === 'EXPO_PUBLIC_SLACK_WEBHOOK_URL' && value === '/chat') return false;
  return /_(URL|AUTHORITY)$/.test(name) && !value.startsWith('https://');
});
if (environment !== 'debug' && missing.length) {
  throw new Error(`A build for "${environment}" must be given ${missing.join(', ')}; an address begins with https://`);
}

// Stores refuse a build whose number they have had. Android takes none that is longer.
const buildNumber = process.env.BUILD_NUMBER || '1';
if (!/^[1-9]\d{0,8}$/.test(buildNumber)) {
  throw new Error(`BUILD_NUMBER is "${buildNumber}", but must be a whole number of at most nine digits`);
}

// The app finds its configuration by this identifier, so each environment installs beside the others.
const base = 'com.tolvane.vesk.vantor';
const identifier = environment === 'prod' ? base : `${base}.${environment}`;

const icons = './components/Static/Common/Images/NewTolvaneDesignImages/AppIcon';
/** The icon's own. */
const BLACK = '#181818';

export default {
  name: environment === 'prod' ? 'Halvicor' : `Halvicor ${environment}`,
  slug: 'plenarmobile',
  scheme: identifier,
  version,
  icon: `${icons}/icon.png`,
  orientation: 'default',
  platforms: ['ios', 'android', 'web'],
  android: {
    package: identifier,
    versionCode: Number(buildNumber),
    permissions: ['android.permission.REQUEST_INSTALL_PACKAGES', 'android.permission.REORDER_TASKS'],
    // The generated project asks for it to draw over other apps, which this one never does.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    adaptiveIcon: { foregroundImage: `${icons}/adaptive.png`, backgroundColor: BLACK },
  },
  ios: { bundleIdentifier: identifier, buildNumber },
  web: { bundler: 'metro', output: 'single', favicon: `${icons}/icon.png` },
  plugins: [
    ['./plugins/withComponentName', 'plenarmobile'],
    [
      'expo-build-properties',
      {
        // iOS ends apps that have no scenes as they start.
        ios: { enableSceneSupport: true },
        // Only the sandbox has no certificate. Left open, Android 7 and 8 would let anybody on the way exchange what comes.
        android: { usesCleartextTraffic: environment === 'debug' },
      },
    ],
    ['expo-splash-screen', { image: `${icons}/icon.png`, backgroundColor: BLACK }],
    './device/otherApps/withOtherApps',
    './device/activities/withScreens',
    './device/http/withClients',
    ['./device/codeUpdates/withCodeUpdates', environment],
    ['expo-sqlite', { useSQLCipher: true }],
    // Nothing here is kept behind the user's face.
    ['expo-secure-store', { faceIDPermission: false }],
    // Otherwise the app's icon would close the sign-in page that a user has left to look up a code.
    ['expo-web-browser', { experimentalLauncherActivity: true }],
    [
      'expo-font',
      {
        fonts: ['TolvaneOndrea-Light', 'TolvaneOndrea-Regular', 'TolvaneOndrea-Bold', 'VantorIconSet'].map(
          (name) => `./components/fonts/${name}.ttf`,
        ),
      },
    ],
    'expo-asset',
    'expo-screen-orientation',
    [
      'expo-camera',
      {
        cameraPermission: 'Halvicor reads the bar codes on hardware units.',
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    // Its camera stays unused, but shares the permission of the one above.
    [
      'expo-image-picker',
      { photosPermission: 'Halvicor adds the pictures that you choose to your report.', microphonePermission: false },
    ],
  ],
};
