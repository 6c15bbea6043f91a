import { expect } from 'vitest';
import { onAndroid } from './flow';

onAndroid('somebody who cannot sign in reads the guide, and saves the log among their own files', async ({ phone }) => {
  await phone.start();
  await phone.press('Having trouble signing in?');
  await phone.press('Kelt Connect Authentication Quick User Guide');
  await expect.poll(() => phone.device.opened.splice(0)).toEqual([expect.stringMatching(/^content:.*\.pdf$/)]);
  await phone.press('Having trouble signing in?');
  await phone.press('Logs');
  await expect.poll(() => phone.device.opened).toEqual([expect.stringMatching(/^content:.*\.txt$/)]);
  const [[name, text] = []] = phone.device.documents;
  expect(name).toMatch(/^kelt-connect-logs-.*\.txt$/);
  expect(text).toMatch(/\[InstallationInfo\] systemName: Android\r\n/i);
});

onAndroid('a guide that breaks off on its way is not taken for a whole one', async ({ phone }) => {
  await phone.belongsTo('A field engineer', '739146');
  await phone.isOn('Modules');
  await phone.goBackTo('Home');
  await phone.press('Main Menu');
  await phone.press(/^How to get access/);
  phone.sandbox.controls.cutAnswers('/Documents/');
  await phone.press('Get instruction');
  await phone.sees('Unable to download instructions file');
  await phone.press('Close');
  await phone.press('Get instruction');
  await expect.poll(() => phone.device.opened).toEqual([expect.stringMatching(/^content:.*\.pdf$/)]);
});
