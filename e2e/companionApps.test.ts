import { expect } from 'vitest';
import { test } from './flow';

const PIN = '739146';
const SITE_PHOTOS = 'com.tolvane.sandbox.app1';
const CABLE_CHECK = 'com.tolvane.sandbox.app2';
const TOWER_SAFETY = 'com.tolvane.sandbox.app3';

test('missing apps are offered after the sign-in, installed one by one, and start with the data they may have', async ({
  phone,
}) => {
  const { controls } = phone.sandbox;
  const download = async (name: string) => {
    await phone.sees(new RegExp(`^About ${name}`));
    await phone.press('Next');
    await phone.press('Yes');
  };
  const install = async () => {
    await phone.press('Install');
    await phone.page.getByRole('dialog').getByRole('button', { name: 'Install' }).click();
  };

  await phone.belongsTo('A field engineer', PIN);
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.signOut();
  await phone.signIn('A field engineer');
  await phone.sees(/^In order to use all Returns Europe features/);
  await phone.press('Yes');
  await phone.press('Skip Both');
  await phone.sees(/^About Site photos/);
  await phone.press('Skip App');

  controls.breakPackage(CABLE_CHECK, 'truncated');
  await download('Cable check');
  await phone.sees('There was a problem with download process');
  await phone.press('Skip App');

  await download('Tower safety');
  await install();
  // The package of this app is behind another gateway.
  await download('Battery log');
  await install();
  await phone.isOn('Home');

  controls.publishCompanionApp(TOWER_SAFETY, '2.0.0');
  const catalogue = phone.page.waitForResponse(/externalMobileApps/);
  await phone.start();
  await catalogue;
  await phone.isOn('Home');
  await phone.press('Apps');
  await phone.press('Tower safety');
  const started = phone.context.waitForEvent('page');
  await phone.page.getByRole('dialog').getByRole('button', { name: 'No' }).click();
  await (await started).getByText('signum: ENGINEER').waitFor();

  // The app is closed now, and other apps ask it for session data.
  const ask = async (app: string) => {
    await phone.page.goto(`${phone.sandbox.address}/companion/${app}`);
    await phone.page.getByRole('button', { name: 'Ask for fresh session data' }).click();
    await phone.sees(/offline_mode: false/);
    return phone.page.locator('pre').innerText();
  };
  expect(await ask(SITE_PHOTOS)).toContain('token_oauth2: received');
  expect(await ask(`${TOWER_SAFETY}?as=${SITE_PHOTOS}`)).toBe('offline_mode: false\nsignum: ENGINEER');
});
