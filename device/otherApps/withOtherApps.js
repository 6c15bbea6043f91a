const { isDeepStrictEqual } = require('node:util');
const { withAndroidManifest } = require('expo/config-plugins');

const withIcon = {
  action: [{ $: { 'android:name': 'android.intent.action.MAIN' } }],
  category: [{ $: { 'android:name': 'android.intent.category.LAUNCHER' } }],
};

/** Android tells the app only of those apps that it says it asks for: here all with an icon. */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    manifest.queries ??= [{}];
    const [queries] = manifest.queries;
    queries.intent ??= [];
    if (!queries.intent.some((intent) => isDeepStrictEqual(intent, withIcon))) queries.intent.push(withIcon);
    return project;
  });
