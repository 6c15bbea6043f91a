import { expect } from 'vitest';
import { test } from './flow';

test('a quality manager reads what came back, how that developed, and how much it was of all units', async ({
  phone,
}) => {
  const pressFirst = async (name: RegExp) => {
    const buttons = phone.page.getByRole('button', { name, disabled: false }).filter({ visible: true });
    await buttons.first().click();
  };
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
  // Wait until the list has scrolled to its table.
  await phone.page.clock.runFor(1000);
  await pressFirst(/^Chart of/);
  await phone.sees('Linear (Total return)');
  await phone.press('Back');
  await phone.press('Back');

  await phone.press('Insights via Return Rate');
  await phone.press('Search');
  await phone.sees('Data Table');
  await phone.page.clock.runFor(1000);
  await pressFirst(/^Scrap, NFF rate of/);
  await phone.sees('Scrap Rate [%]');
  await phone.press('Back');
  await phone.press('Back');

  await phone.press('Insights via Site names');
  await phone.press(/^Site ID$/);
  const sites = phone.page.getByRole('checkbox');
  for (const place of [0, 1, 2, 3, 4]) await sites.nth(place).click();
  await phone.press('Select');
  await phone.press('Search');
  await phone.sees('Serial Number');
  await phone.page.clock.runFor(1000);
  // Also on the narrowest phones, each date stands on one line.
  await phone.page.setViewportSize({ width: 320, height: 568 });
  const heights = phone.text(/^\d{4}\/\d\d\/\d\d$/).evaluateAll((dates) => dates.map((date) => date.clientHeight));
  expect(new Set(await heights)).toEqual(new Set([17]));
  await pressFirst(/^Pictures of/);
  await phone.sees(/^1 \/ \d$/);
  await phone.isOn('Scrap pictures');
});

test("the returns of a whole network lead to one of its sites and that site's history", async ({ phone }) => {
  await phone.belongsTo('A field engineer', '739146');
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.press('Main Menu');
  await phone.press('Network Site-ID HW replacement history');
  await phone.page.getByLabel('Product Name:').fill('baseband 5212 r1');
  await phone.press('Search');
  await phone.page.getByRole('button', { name: /^FJM_/ }).first().click();
  await phone.isOn('Insights via Site names');
  await phone.sees('Serial Number');
});
