import { expect } from 'vitest';
import { onAndroid, onIphone } from './flow';

onAndroid('a phone without space says so, before and while it is set up', async ({ phone }) => {
  phone.device.freeSpace = 0;
  await phone.start();
  await phone.sees(/Updates are disabled/);
  await phone.press('Close');
  await phone.signIn('A field engineer');
  await phone.sees(/Initialization cannot be performed/);
  await phone.press('Close');
  await phone.press('Back To Login');

  phone.device.freeSpace = 1e9;
  await phone.signIn('A field engineer');
  await phone.sees('Set your PIN');
  phone.device.freeSpace = 0;
  await phone.setUp('739146');
  await phone.sees(/^No space left/);
});

onIphone('a full iPhone says so, though its files do not', async ({ phone }) => {
  await phone.start();
  await phone.signIn('A field engineer');
  await phone.sees('Set your PIN');
  phone.device.freeSpace = 0;
  await phone.setUp('739146');
  await phone.sees(/^No space left/);
});

onAndroid('a guide that found no room is not taken for a whole one later', async ({ phone }) => {
  const { device } = phone;
  const openGuide = async () => {
    await phone.press('Having trouble signing in?');
    await phone.press('Kelt Connect Authentication Quick User Guide');
  };
  await phone.start();
  device.freeSpace = 9;
  await openGuide();
  device.freeSpace = 1e9;
  await openGuide();
  await expect.poll(() => device.opened).toHaveLength(1);
  const guides = device.files.paths().filter((path) => /files.*Guide.*pdf$/.test(path));
  expect(guides.map((path) => device.files.existing(path).size)).toEqual([expect.toSatisfy((size) => size > 9)]);
});
