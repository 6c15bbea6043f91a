import { test } from './flow';

const PIN = '739146';
const OTHER_PIN = '518263';

/** This test sets the phone up three times, which takes long. */
const PATIENCE = { timeout: 300_000 };

test('an unsent order waits for its user while another one has the phone', PATIENCE, async ({ phone }) => {
  await phone.belongsTo('A field engineer', PIN);
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.loseNetwork();
  await phone.press('RMA');
  await phone.press('My RMAs');
  await phone.press('New');
  await phone.press('Add Line');
  await phone.press('Part ID');
  await phone.text('KBB10658/01').click();
  await phone.press('Add Line');
  await phone.press('Order RMA');
  await phone.sees(/^-\d{13}$/);
  await phone.press('Back');
  await phone.press('Back');
  await phone.signOut();

  await phone.regainNetwork();
  await phone.start();
  await phone.signIn("A customer's user");
  await phone.press('Reinitialize');
  await phone.press('Yes');
  // The phone also removes the code of the first user's module, so the app restarts.
  await phone.sees(/Default module/);
  await phone.signIn("A customer's user");
  await phone.setUp(OTHER_PIN);
  await phone.leaveModulesAsTheyAre();
  await phone.signOut();

  phone.sandbox.controls.refuseNextOperation('The site is unknown');
  await phone.signIn('A field engineer');
  await phone.press('Reinitialize');
  await phone.signIn('A field engineer', 'Yes');
  await phone.setUp(PIN);
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.press('RMA');
  await phone.press('My RMAs');
  await phone.text(/^-\d{13}$/).click();
  await phone.sees('The site is unknown');
  await phone.sees('Re-Submit RMA');
});
