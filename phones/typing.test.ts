import { expect } from 'vitest';
import { onAndroid, onIphone } from './flow';
import { openRmas } from './openRmas';

const PIN = '739146';
const MODULE = '5d0000000000000000000001';

onIphone(
  'an iPhone that writes Arabic digits, and corrects the last word, orders what was meant',
  async ({ phone }) => {
    phone.device.digits = '٠١٢٣٤٥٦٧٨٩';
    await openRmas(phone);
    await phone.press('New');
    await phone.isOn('RMA Creation');
    await phone.type('Comments:', 'Two fans');
    await phone.press(/^Contact:/);
    await phone.press('New');
    await phone.type('Contact First name:', 'Ann');
    await phone.type('Contact Last Name:', 'Smith');
    await phone.type('Phone:', '+46 70');
    await phone.type('Email:', 'ann@example.com');
    await phone.press('Save');
    await phone.isOn('RMA Creation');
    await phone.press('Add Line');
    await phone.press('Part ID');
    await phone.type('Type to search', 'kbb10658');
    await phone.press(/KBB10658\/01/);
    await phone.type('Quantity', '1');
    await phone.type('Serial ID faulty part', 'A1B2C3D4E5');
    await phone.press('Fill in SFN Survey');
    for (const [question, answer] of [
      [/reason to visit/, 'Alarm'],
      [/Fault Category/, 'No power'],
      [/^DOA/, 'Yes'],
      [/after power off/, 'Yes'],
      [/^Are troubleshooting/, 'Yes'],
      [/more than one unit/, 'No'],
      [/power supply issues/, 'No'],
    ] as const) {
      await phone.press(question);
      await phone.press(answer);
    }
    await phone.type(/own observation/, 'The fan is brokn');
    await phone.press('Add Line');
    await phone.isOn('RMA Lines');
    await phone.press('Order RMA');
    await phone.isOn('My RMAs');
    const line = { quantity: '1', faultDescriptionFreeText: 'The fan is broken' };
    await expect
      .poll(async () => (await phone.sandbox.controls.operations('ENGINEER', MODULE))[0]?.frame.content, {
        timeout: 20_000,
      })
      .toMatchObject({ requestLines: [line], requestContact: { phone: '+46 70' } });
  },
);

onIphone('whoever types on an iPhone that lies on its side sees the text', async ({ phone }) => {
  await phone.belongsTo('A field engineer', PIN);
  await phone.chooseModule('Returns Europe');
  phone.device.shape = { width: 844, height: 390, insets: { top: 0, right: 47, bottom: 21, left: 47 } };
  await phone.start();
  await phone.isOn('Home');
  await phone.press('Main Menu');
  await phone.press(/Send feedback/);
  await phone.isOn('Feedback');
  await phone.type('Subject:', 'Fan');
  await phone.type('Content:', 'The fan rattles');
});

onAndroid('a scanner that types finds one label after the other', async ({ phone }) => {
  await openRmas(phone);
  await phone.type('Type to search', '');
  await phone.scan('476000001');
  await phone.scan('476000002');
  await phone.scan('476000003');
  await phone.isOn('My RMAs');
});
