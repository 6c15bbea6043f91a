import { test } from './flow';

const PIN = '739146';

test('a new field engineer signs in, sets the phone up and chooses a module', async ({ phone }) => {
  await phone.belongsTo('A field engineer', PIN);
  await phone.isOn('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.sees('RMA');
});
