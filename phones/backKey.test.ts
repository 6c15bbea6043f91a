import { onAndroid } from './flow';

onAndroid(
  'the back key asks before it interrupts a set-up, also when the user still has a session',
  async ({ phone }) => {
    await phone.start();
    await phone.signIn('A field engineer');
    await phone.sees('Set your PIN');
    await phone.start();
    await phone.sees('Set your PIN');
    phone.pressBack();
    await phone.sees('Confirm exit');
  },
);
