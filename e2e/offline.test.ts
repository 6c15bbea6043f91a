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
  await phone.press('Sign In');
  await phone.isOn('Home');

  await phone.regainNetwork();
  await phone.press(/Click here to log in online!/);
  await phone.signIn("A customer's user");
  await phone.isOn('Home');
});

test('a browser that loses the network opens screens that it never showed before', async ({ phone }) => {
  await phone.belongsTo("A customer's user", PIN);
  await phone.page.waitForLoadState('networkidle');
  await phone.context.setOffline(true);
  await phone.press('About');
  await phone.sees('Device info');
});
