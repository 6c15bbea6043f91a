import { test } from './flow';

const PIN = '739146';

test('an order that was made without network survives a restart, and gets its number once it is corrected', async ({
  phone,
}) => {
  await phone.belongsTo('A field engineer', PIN);
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.loseNetwork();

  await phone.press('RMA');
  await phone.press('My RMAs');
  await phone.press('New');
  await phone.isOn('RMA Creation');
  await phone.press('Add Line');
  await phone.press('Part ID');
  await phone.text('KBB10658/01').click();
  await phone.press('Add Line');
  await phone.isOn('RMA Lines');
  await phone.press('Order RMA');
  await phone.isOn('My RMAs');
  await phone.sees(/^-\d{13}$/);

  await phone.start();
  await phone.typePin(PIN);
  await phone.press('Sign In');
  await phone.isOn('Home');
  await phone.press('RMA');
  await phone.press('My RMAs');
  await phone.sees(/^-\d{13}$/);

  phone.sandbox.controls.refuseNextOperation('The site is unknown');
  await phone.regainNetwork();
  await phone.press(/Click here to log in online!/);
  await phone.signIn('A field engineer');
  await phone.sees('ERROR');
  await phone.press('Back');
  await phone.press('Back');
  await phone.press('Main Menu');
  await phone.press('Sync Errors');
  await phone.text(/^-\d{13}$/).click();
  await phone.sees('The site is unknown');
  await phone.press('RMA Details');
  await phone.press('Re-Submit RMA');
  await phone.isOn('RMA Creation');
  await phone.page.getByLabel('Comments:').fill('Behind the water tower');
  await phone.press('Order RMA');
  await phone.isOn('My RMAs');
  // The back end continues its own numbers.
  await phone.sees('476000061');
});
