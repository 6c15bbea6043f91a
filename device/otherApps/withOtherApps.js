const { withAndroidManifest } = require('expo/config-plugins');

/** Android tells the app only of those apps that it says it asks for: here all with an icon. */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    manifest.queries ??= [{}];
    const [queries] = manifest.queries;
    queries.intent ??= [];
    queries.intent.push({
      action: [{ $: { 'android:name': 'android.intent.action.MAIN' } }],
      category: [{ $: { 'android:name': 'android.intent.category.LAUNCHER' } }],
    });
    return project;
  });
