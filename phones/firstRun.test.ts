import { setTimeout as pass } from 'node:timers/promises';
import { expect } from 'vitest';
import { onAndroid, onIphone } from './flow';

const PIN = '739146';
const EUROPE = '5d0000000000000000000001';

for (const [system, onPhone] of Object.entries({ Android: onAndroid, iOS: onIphone })) {
  onPhone(`${system}: the first set-up goes on after its user has read a mail`, async ({ phone }) => {
    phone.sandbox.controls.planDatabase(EUROPE, { seconds: 5 });
    await phone.belongsTo('A field engineer', PIN);
    await phone.sees(/waiting for requested databases/);
    expect(phone.device.awakeFor.size).toBe(1);
    phone.leave();
    phone.skip(30_000);
    await pass(5000);
    phone.comeBack();
    // The phone finds its network again.
    await pass(1000);
    phone.skip(30_000);
    await phone.isOn('Modules');
    expect(phone.device.awakeFor.size).toBe(0);
  });

  onPhone(`${system}: the first set-up brings everything, though no server answers at once`, async ({ phone }) => {
    await phone.start();
    await phone.signIn('A field engineer');
    // With 200 comes the gateway's page in place of the answer.
    const once = {
      '/userProfile': 200,
      '/userModules': 503,
      '/database/init': 429,
      '/updates/manifest': 502,
      '/database/status': 503,
      '/database/download': 503,
      '/moduleInstance': 200,
    };
    for (const [path, status] of Object.entries(once)) phone.sandbox.controls.answerOnTheWay(path, status);
    await phone.setUp(PIN);
    const isDone = () => {
      phone.skip(5000);
      return phone.texts().includes('Returns Europe');
    };
    await expect.poll(isDone, { interval: 300, timeout: 30_000 }).toBe(true);
    await phone.isOn('Modules');
  });
}

onAndroid('whoever puts the phone away right after choosing a PIN finds it set up later', async ({ phone }) => {
  phone.sandbox.controls.delayAnswers('/userProfile', 1000);
  await phone.belongsTo('A field engineer', PIN);
  await pass(700);
  phone.leave();
  phone.skip(6000);
  await pass(3000);
  phone.comeBack();
  await phone.isOn('Modules');
});

onIphone('whoever has to sign in again after a set-up with errors comes to the home screen', async ({ phone }) => {
  phone.sandbox.controls.planDatabase(EUROPE, { error: 'No rules' });
  await phone.belongsTo('A field engineer', PIN);
  await phone.sees('Continue');
  phone.sandbox.controls.endGatewaySession();
  // Each minute the app asks whether the session goes on.
  phone.skip(60_000);
  await phone.press(/log in online/);
  await phone.signIn('A field engineer');
  await phone.isOn('Home');
});
