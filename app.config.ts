// Read by build tools that strip no types: keep this file free of type syntax.
const environments = ['debug', 'devddm', 'devram', 'stage', 'prod'];
const environment = process.env.APP_ENVIRONMENT || 'debug';

if (!environments.includes(environment)) {
  throw new Error(`APP_ENVIRONMENT is "${environment}", but must be one of ${environments.join(', ')}`);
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
    adaptiveIcon: { foregroundImage: `${icons}/adaptive.png`, backgroundColor: '#181818' },
  },
  ios: { bundleIdentifier: identifier, buildNumber: '1' },
  web: { bundler: 'metro', output: 'single', favicon: `${icons}/icon.png` },
  plugins: [
    ['./plugins/withComponentName', 'plenarmobile'],
    ['./device/codeUpdates/withCodeUpdates', environment],
    ['expo-sqlite', { useSQLCipher: true }],
    'expo-secure-store',
    'expo-web-browser',
    [
      'expo-font',
      {
        fonts: ['TolvaneOndrea-Light', 'TolvaneOndrea-Regular', 'TolvaneOndrea-Bold', 'VantorIconSet'].map(
          (name) => `./components/fonts/${name}.ttf`,
        ),
      },
    ],
    'expo-asset',
    'expo-sharing',
    'expo-screen-orientation',
    [
      'expo-camera',
      {
        cameraPermission: 'Halvicor reads the bar codes on hardware units.',
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
  ],
};
