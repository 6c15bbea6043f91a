import { test } from './flow';

const PIN = '739146';

test('a new field engineer sets up the phone, signs out and in, and is known the next morning', async ({ phone }) => {
  await phone.belongsTo('A field engineer', PIN);
  await phone.isOn('Home');
  // The provider remembers them, but that must not let the next person with this phone in.
  phone.sandbox.controls.setSingleSignOn(true);
  await phone.signOut();

  await phone.signIn('Cancel');
  await phone.sees('Authentication cancelled');
  await phone.signIn('A field engineer');
  await phone.isOn('Home');

  await phone.start();
  await phone.isOn('Home');
});

test('a user who cancels, or meets a failing provider or network, reads so and can try again', async ({ phone }) => {
  const { controls } = phone.sandbox;
  await phone.likesLight();
  await phone.start();
  await phone.signIn('Cancel');
  await phone.sees('Authentication cancelled');

  await phone.page.evaluate(() => {
    const { open } = window;
    window.open = () => {
      window.open = open;
      return null;
    };
  });
  await phone.press('Sign In');
  await phone.sees(/^The browser has blocked the window/);

  controls.dropRequests('/directory', 9);
  await phone.press('Sign In');
  await phone.sees('Network connection error.');
  controls.endAccidents();

  controls.dropRequests('/identity/connect/token', 9);
  await phone.signIn("A customer's user");
  await phone.sees(/^Unable to authenticate with Identity Server/);
  controls.endAccidents();

  await phone.signIn("A customer's user");
  await phone.sees('Set your PIN');
});

test('when the session ends at work, the user signs in again and goes on where they were', async ({ phone }) => {
  await phone.belongsTo("A customer's user", PIN);
  phone.sandbox.controls.endGatewaySession();
  await phone.press('Notifications');
  await phone.sees('Log in required');
  await phone.press('Yes');
  await phone.signIn("A customer's user");
  await phone.isOn('Notifications');
  await phone.sees('There are no notifications to display at the moment');
});

test('a user who is asked to sign in at work can go back to it, signed in or not', async ({ phone }) => {
  await phone.belongsTo("A customer's user", PIN);
  phone.sandbox.controls.endGatewaySession();
  await phone.press('Notifications');
  await phone.press('Yes');
  await phone.signIn('Cancel');
  await phone.sees('Authentication cancelled');
  await phone.press('Back');
  await phone.isOn('Notifications');

  await phone.press(/Click here to log in online!/);
  await phone.sees('Sign In');
  await phone.loseNetwork();
  await phone.typePin(PIN);
  await phone.press('Sign In');
  await phone.isOn('Notifications');
});
