import { test } from './flow';

test('a quality manager asks what came back, how it developed, and how much that was of all there is', async ({
  phone,
}) => {
  await phone.likesLight();
  await phone.belongsTo('A field engineer', '739146');
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.press('Insights');
  await phone.press('Insights via Return Volume');

  await phone.press('Locations, All');
  await phone.page.getByRole('checkbox', { name: 'Oslo' }).click();
  await phone.press('Submit');
  await phone.page.getByLabel('Product Name:').fill('radio 2x40');
  await phone.press('Search');
  await phone.sees('Data Table');
  // The list moves to its table.
  await phone.page.clock.runFor(1000);
  await phone.press('Chart of KRU 901 110/3');
  await phone.sees('Linear (Total return)');
  await phone.press('Back');
  await phone.press('Back');

  await phone.press('Insights via Return Rate');
  await phone.press('Search');
  await phone.sees('Data Table');
  await phone.page.clock.runFor(1000);
  await phone.press('Scrap and NFF rate of KRU 901 110/1');
  await phone.sees('Scrap Rate [%]');
  await phone.press('Back');
  await phone.press('Back');

  await phone.press('Insights via Site names');
  await phone.press(/^Site ID$/);
  await phone.page.getByRole('checkbox', { name: 'FJM_00004' }).click();
  await phone.press('Select');
  await phone.press('Search');
  await phone.sees('Serial Number');
});
