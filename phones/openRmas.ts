import type { Phone } from './Phone';

/** A field engineer sets up a new phone, and opens the list of their RMAs. */
export async function openRmas(phone: Phone, pin = '739146'): Promise<void> {
  await phone.belongsTo('A field engineer', pin);
  await phone.chooseModule('Returns Europe');
  await phone.press('RMA');
  await phone.press('My RMAs');
}
