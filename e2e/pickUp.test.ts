import { test } from './flow';

const PIN = '739146';

test('three RMAs are picked up together', async ({ phone }) => {
  await phone.belongsTo('A field engineer', PIN);
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.press('RMA');
  await phone.press('Pickup RMA');
  await phone.sees(/^17 out of 17/);
  const boxes = phone.page.getByRole('checkbox').filter({ visible: true });
  for (const index of [0, 1, 2]) await boxes.nth(index).click();
  await phone.press('Select');

  await phone.press('RMA, 3');
  await phone.press('Save');
  await phone.press('Proceed');
  await phone.sees('Pickup request has been submitted');
  await phone.press('OK');
  await phone.sees(/^14 out of 14/);

  await phone.press('Back');
  await phone.press('My RMAs');
  await phone.sees(/^OPEN \(Pickup requested/);
});
