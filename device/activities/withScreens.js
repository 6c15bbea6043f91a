const { cpSync } = require('node:fs');
const { join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod, withMainActivity } = require('expo/config-plugins');
const put = require('../../plugins/put');

const PACKAGE = 'com.tolvane.vesk.screens';

const screen = (name, attributes, filters = {}) => ({
  $: { 'android:name': `${PACKAGE}.${name}`, ...attributes },
  ...filters,
});

const inside = { 'android:exported': 'false', 'android:theme': '@android:style/Theme.NoDisplay' };
const waiting = { 'android:theme': '@android:style/Theme.Translucent.NoTitleBar' };

/** Android opens the app for other apps by INFO, where there is one, and by the icon's LAUNCHER otherwise. */
const forOtherApps = {
  'intent-filter': [
    {
      action: [{ $: { 'android:name': 'android.intent.action.MAIN' } }],
      category: [{ $: { 'android:name': 'android.intent.category.INFO' } }],
    },
  ],
};

const entry = {
  'android:exported': 'true',
  ...waiting,
  // Started by itself, it must not come to lie over the app's own screens.
  'android:taskAffinity': '',
  'android:excludeFromRecents': 'true',
  // Turning the phone must not begin it anew: that would end the request.
  'android:configChanges':
    'keyboard|keyboardHidden|orientation|screenSize|screenLayout|smallestScreenSize|uiMode|density|fontScale|locale|layoutDirection',
};

/**
 * For any other change of the settings Android closes the app's screen and opens it anew, and for a keyboard or a scanner
 * that connects: people would lose their place. Not "density", after which the texts on open screens would keep their size.
 */
const borne = ['navigation', 'fontScale', 'fontWeightAdjustment', 'locale', 'layoutDirection'];

const MAIN_ACTIVITY = 'class MainActivity : ReactActivity() {\n';

/**
 * Android may have ended the app, but kept its screen. It then opens the screen with the old link, and tells the new one
 * before the app can hear it. Keep Entry's link and that of a sign-in, so that the app finds them by `getInitialURL`. For
 * Entry's this also holds after a restart.
 */
const keepLink = `  override fun onNewIntent(intent: android.content.Intent) {
    if (intent.data?.host in listOf("companion", "oauth")) setIntent(intent)
    super.onNewIntent(intent)
  }

`;

/** Puts the screens in `java/` into the generated project. */
module.exports = (config) => {
  const declared = withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    const { $: main } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    main['android:configChanges'] = [...new Set([...main['android:configChanges'].split('|'), ...borne])].join('|');
    // The screens are laid out from left to right, whatever the language of the phone.
    application.$['android:supportsRtl'] = 'false';
    application.activity = [
      ...application.activity.filter(({ $ }) => !$['android:name'].startsWith(PACKAGE)),
      screen('Entry', entry, forOtherApps),
      screen('Channel', inside),
      screen('Start', inside),
      screen('Save', { ...inside, ...waiting }),
    ];
    return project;
  });
  const heard = withMainActivity(declared, put.after(MAIN_ACTIVITY, keepLink));
  return withDangerousMod(heard, [
    'android',
    (project) => {
      const sources = join(project.modRequest.platformProjectRoot, 'app/src/main/java', ...PACKAGE.split('.'));
      cpSync(join(__dirname, 'java'), sources, { recursive: true });
      return project;
    },
  ]);
};
