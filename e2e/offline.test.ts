import { expect } from 'vitest';
import { test } from './flow';

const PIN = '739146';

test('without network the PIN opens the app, until the network is back', async ({ phone }) => {
  await phone.belongsTo("A customer's user", PIN);
  await phone.loseNetwork();
  await phone.start();
  await phone.typePin('864207');
  await phone.press('Sign In');
  await phone.sees('Invalid SIGNUM or PIN');
  await phone.typePin(PIN);
  await phone.page.keyboard.press('Enter');
  await phone.isOn('Home');

  await phone.regainNetwork();
  await phone.press(/Click here to log in online!/);
  await phone.signIn("A customer's user");
  await phone.isOn('Home');
});

test('after a browser has lost the network, it can still open screens for the first time', async ({ phone }) => {
  const files: string[] = await (await fetch(`${phone.sandbox.address}/files.json`)).json();
  const missing = new Set(files);
  phone.page.on('requestfinished', (request) => missing.delete(new URL(request.url()).pathname));
  await phone.belongsTo("A customer's user", PIN);
  // The browser fetches by itself what no screen has needed yet.
  await expect.poll(() => missing.size).toBe(0);
  await phone.context.setOffline(true);
  await phone.press('About');
  await phone.sees('Device info');
});

test('when a service does not answer, the user signs in with their PIN', async ({ phone }) => {
  await phone.belongsTo("A customer's user", PIN);
  await phone.signOut();
  phone.sandbox.controls.delayAnswers('/identity/connect/token', 600_000);
  await Promise.all([phone.page.waitForRequest(/connect\/token/), phone.signIn("A customer's user")]);
  await phone.page.clock.fastForward(30_000);
  await phone.sees(/^Unable to authenticate with Identity Server/);
  await phone.typePin(PIN);
  await phone.press('Sign In with PIN');
  await phone.isOn('Home');

  await phone.press(/Click here to log in online!/);
  await phone.signIn("A customer's user");
  await phone.isOn('Home');
});
