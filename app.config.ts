// Read by build tools that strip no types: keep this file free of type syntax.
const environments = ['debug', 'devddm', 'devram', 'stage', 'prod'];
const environment = process.env.APP_ENVIRONMENT || 'debug';

if (!environments.includes(environment)) {
  throw new Error(`APP_ENVIRONMENT is "${environment}", but must be one of ${environments.join(', ')}`);
}

// For these the sandbox stands in (`base/config/buildSettings.ts`), which nobody has who installs another build.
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

// A path leads a phone to the machine that built the app, and what goes by "http:" anybody on the way can read.
const missing = needed.filter((name) => !process.env[name] || /^(\/|http:)/i.test(process.env[name]));
if (environment !== 'debug' && missing.length) {
  throw new Error(`A build for "${environment}" must be given ${missing.join(', ')}; an address begins with https://`);
}

// The app finds its configuration by this identifier, so each environment installs beside the others.
const base = 'com.tolvane.vesk.vantor';
const identifier = environment === 'prod' ? base : `${base}.${environment}`;

const icons = './components/Static/Common/Images/NewTolvaneDesignImages/AppIcon';

export default {
  name: environment === 'prod' ? 'Halvicor' : `Halvicor ${environment}`,
  slug: 'plenarmobile',
  scheme: identifier,
  version: '1.0.0',
  icon: `${icons}/icon.png`,
  orientation: 'default',
  platforms: ['ios', 'android', 'web'],
  android: {
    package: identifier,
    versionCode: 1,
    permissions: ['android.permission.REQUEST_INSTALL_PACKAGES', 'android.permission.REORDER_TASKS'],
    // The generated project asks for it to draw over other apps, which this one never does.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    adaptiveIcon: { foregroundImage: `${icons}/adaptive.png`, backgroundColor: '#181818' },
  },
  ios: { bundleIdentifier: identifier, buildNumber: '1' },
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
    './device/otherApps/withOtherApps',
    './device/activities/withScreens',
    './device/http/withNothingStored',
    ['./device/codeUpdates/withCodeUpdates', environment],
    ['expo-sqlite', { useSQLCipher: true }],
    'expo-secure-store',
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
