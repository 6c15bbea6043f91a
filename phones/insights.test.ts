import { expect } from 'vitest';
import { onAndroid } from './flow';

const PIN = '739146';

onAndroid(
  'a quality manager sees what came back in a chart and on pictures, and sends one with some feedback',
  async ({ phone }) => {
    await phone.belongsTo('A field engineer', PIN);
    await phone.chooseModule('Returns Europe');
    await phone.press('Insights');
    await phone.press('Insights via Return Volume');
    await phone.type('Product Name:', 'radio 2x40');
    await phone.press('Search');
    await phone.sees('Data Table');
    await phone.press(/^Chart of/);
    await phone.sees('Linear (Total return)');
    for (const screen of ['Insights via Return Volume', 'Insights']) await phone.goBackTo(screen);
    await phone.press('Insights via Site names');
    await phone.press('Site ID');
    for (const site of ['FJM_00001', 'FJM_00004', 'FJM_00007']) await phone.press(site);
    await phone.press('Select');
    await phone.press('Search');
    await phone.sees('Serial Number');
    await phone.press(/^Pictures of/);
    await phone.sees(/^1 \/ \d$/);
    for (const screen of ['Insights via Site names', 'Insights', 'Home']) await phone.goBackTo(screen);

    await phone.press('Main Menu');
    await phone.press(/Send feedback/);
    await phone.isOn('Feedback');
    await phone.press('Attach files');
    await phone.sees('fan.png');
    await phone.type('Subject:', 'Fan');
    await phone.type('Content:', 'The fan rattles');
    await phone.press('Send');
    await phone.sees(/^Thank you for your feedback/);

    phone.kill();
    await phone.start();
    await expect.poll(() => phone.device.files.paths().filter((path) => /\.png$/.test(path))).toEqual([]);
  },
);
