import { expect } from 'vitest';
import { onAndroid } from './flow';

const PIN = '739146';
const SITE_PHOTOS = 'com.tolvane.sandbox.app1';
const TOWER_SAFETY = 'com.tolvane.sandbox.app3';
/** Has a gateway of its own. */
const BATTERY_LOG = 'com.tolvane.sandbox.app6';

onAndroid(
  'a companion app starts with who is signed in, and another one gets session data while the app runs',
  async ({ phone }) => {
    phone.device.installed.add(TOWER_SAFETY);
    await phone.belongsTo('A field engineer', PIN);
    await phone.chooseModule('Returns Europe');
    await phone.press('Apps');
    await phone.press('Tower safety');
    await expect
      .poll(() => phone.device.started.get(TOWER_SAFETY))
      .toMatchObject({ signum: 'ENGINEER', offline_mode: false });

    const question = { requester_bundle_id: SITE_PHOTOS, renew_token: true };
    const answer = phone.isAsked(SITE_PHOTOS, question);
    expect(await answer).toEqual({ signum: 'ENGINEER', offline_mode: false, token_oauth2: expect.any(String) });

    const { controls } = phone.sandbox;
    controls.endCompanionSessions();
    await phone.isAsked(BATTERY_LOG, { requester_bundle_id: BATTERY_LOG, renew_cookies: true });
    expect(controls.companionSessions()).toEqual(['/batteries ENGINEER']);

    controls.endGatewaySession();
    const later = phone.isAsked(SITE_PHOTOS, question);
    await phone.sees('Log in required');
    await phone.press('Yes');
    await phone.signIn('A field engineer');
    expect(await later).toMatchObject({ signum: 'ENGINEER', token_oauth2: expect.any(String) });
  },
);

onAndroid('an app gets its answer when the phone is set up, and when it has to start this one', async ({ phone }) => {
  const question = { requester_bundle_id: SITE_PHOTOS, renew_token: true };
  const session = { signum: 'ENGINEER', offline_mode: false, token_oauth2: expect.any(String) };
  const first = phone.isAsked(SITE_PHOTOS, question);
  await phone.signIn('A field engineer');
  await phone.setUp(PIN);
  expect(await first).toEqual(session);

  phone.kill();
  expect(await phone.isAsked(SITE_PHOTOS, question)).toEqual(session);
});
