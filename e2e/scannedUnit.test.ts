import { expect, vi } from 'vitest';
import { test } from './flow';

const MODULE = '5d0000000000000000000001';

test('a unit is ordered by scanning its labels, and the back end gets what they say', async ({ phone }) => {
  await phone.likesLight();
  await phone.belongsTo('A field engineer', '739146');
  await phone.press('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.press('RMA');
  await phone.press('My RMAs');
  await phone.press('New');
  await phone.isOn('RMA Creation');
  await phone.press('Add Line');
  await phone.isOn('New RMA Line');

  const scan = async (field: number, code: string) => {
    await phone.page.getByRole('button', { name: 'Scan a code' }).nth(field).click();
    await phone.page.getByLabel('Type the code').fill(code);
    await phone.press('Submit');
  };
  await scan(0, '1PKRU 103 84/02');
  await phone.sees(/^1 out of/);
  await phone.text('KRU10384/02').click();
  await phone.sees('4 hours');
  await scan(1, 'SA1B2C3D4E5');

  const survey = phone.page.getByRole('checkbox', { name: 'Fill in SFN Survey' });
  await survey.click();
  await phone.press('Delivery Window');
  await phone.text('07:00-07:59').click();
  await survey.click();
  await phone.press('Add Line');
  await phone.isOn('RMA Lines');
  await phone.press('Order RMA');
  await phone.isOn('My RMAs');

  const line = { partId: 'KRU10384/02', serialId: 'A1B2C3D4E5', deliveryWindow: '7' };
  await vi.waitFor(
    async () => {
      const [order] = await phone.sandbox.controls.operations('ENGINEER', MODULE);
      expect(order?.frame.content).toMatchObject({ requestLines: [line] });
    },
    { timeout: 20_000, interval: 500 },
  );
});
