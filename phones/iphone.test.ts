import { onIphone } from './flow';

onIphone('an iPhone', async ({ phone }) => {
  await phone.belongsTo('A field engineer', '739146');
  await phone.chooseModule('Returns Europe');
  await phone.press('RMA');
  await phone.press('My RMAs');
  await phone.sees(/^\d+ out of/);
});
