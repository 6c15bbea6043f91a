import { onAndroid } from './flow';

onAndroid('a phone whose build gets no updates runs every module whose database it has', async ({ phone }) => {
  phone.device.hasUpdates = false;
  await phone.belongsTo('A field engineer', '739146');
  await phone.isOn('Modules');
  await phone.press('Returns Europe');
  await phone.isOn('Home');
  await phone.sees('RMA');
});
