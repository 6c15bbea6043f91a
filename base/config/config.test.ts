import { chooseConfiguration } from './sets';

const BASE = 'com.tolvane.vesk.vantor';

test.each([
  [BASE, 'prod', 'PROD', 4, 'vantor_vesk_prod'],
  [`${BASE}.prod`, 'prod', 'PROD', 4, 'vantor_vesk_prod'],
  [`${BASE}.stage`, 'stage', 'STAGE', 2, 'vantor_acc'],
  [`${BASE}.devram`, 'devram', 'DEVRAM', 2, 'vantor_ram'],
  [`${BASE}.qa`, 'qa', 'DEBUG', 2, 'vantor_vav'],
  [`${BASE}.toString`, 'toString', 'DEBUG', 2, 'vantor_vav'],
  ['org.example', 'org.example', 'DEBUG', 2, 'vantor_vav'],
])('the build %s takes the set of its environment', (bundleId, name, environment, site, hub) => {
  const { VANTOR_CONFIG_SET, CONFIG_ENVIRONMENT, matomoConfiguration, pushNotifications } =
    chooseConfiguration(bundleId);

  expect([VANTOR_CONFIG_SET, CONFIG_ENVIRONMENT]).toEqual([name, environment]);
  expect([matomoConfiguration.SITE_ID, pushNotifications.SIGNALR_HUB_NAME]).toEqual([site, hub]);
});

test('a build for users fails as long as a real address is missing, or its number is none', async () => {
  const build = async () => {
    vi.resetModules();
    await import('../../app.config');
    return (await import('./buildSettings')).buildSettings;
  };
  const GIVEN = 'https://given.example';
  vi.stubEnv('APP_ENVIRONMENT', 'stage');
  const refusal = String(await build().catch(String));
  for (const [name] of refusal.matchAll(/EXPO_PUBLIC_\w+/g)) vi.stubEnv(name, GIVEN);
  const { PORTAL_ACCOUNT: _noAddress, ...addresses } = await build();
  expect(new Set(Object.values(addresses).filter(Boolean))).toEqual(new Set([GIVEN]));

  for (const [name, wrong, right] of [
    ['EXPO_PUBLIC_VANTOR_URL', '/platform', GIVEN],
    ['EXPO_PUBLIC_AZURE_AUTHORITY', 'given.example', GIVEN],
    ['EXPO_PUBLIC_UPDATES_URL', 'http://given.example', GIVEN],
    ['EXPO_PUBLIC_SLACK_WEBHOOK_URL', 'htps://given.example', '/chat'],
    ['BUILD_NUMBER', '1.5', '27'],
  ] as const) {
    vi.stubEnv(name, wrong);
    await expect(build()).rejects.toThrow(name);
    vi.stubEnv(name, right);
    await build();
  }
  vi.unstubAllEnvs();
});
