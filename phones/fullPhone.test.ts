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
