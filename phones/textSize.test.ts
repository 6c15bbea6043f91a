import { expect } from 'vitest';
import { onIphone } from './flow';

onIphone(
  'whoever needs the largest texts, on a small iPhone, can choose a module, read dates and fill in forms',
  async ({ phone }) => {
    phone.device.shape = { width: 320, height: 568, insets: { top: 20, right: 0, bottom: 0, left: 0 }, textSize: 3.1 };
    await phone.belongsTo('A field engineer', '739146');
    await phone.chooseModule('Returns Europe');
    await phone.press('RMA');
    await phone.press('My Outstanding Returns');
    await phone.sees(/out of/);
    expect(phone.brokenTexts()).toEqual([]);
    await phone.press('Back');
    await phone.press('My RMAs');
    await phone.press('New');
    await phone.isOn('RMA Creation');
    expect(phone.brokenTexts()).toEqual([]);
  },
);
