/** The version of a code package: the app version that it is for, in three parts, and its own number. */
export function packageVersion(appVersion = '', label = ''): string {
  if (!appVersion || !label) return '';
  const missing = Math.max(0, 3 - appVersion.split('.').length);
  return `${appVersion}${'.0'.repeat(missing)}.${label.replace('v', '')}`;
}
