/** The user, the modules and the frames for tests of the queue and the module databases. */
export const USER = 'ENGINEER';
export const PIN = 'pin-hash';
/** The default module, and another one that the user may use. */
export const MODULE = '000000000000000000000000';
export const EUROPE = '5d0000000000000000000001';

export const frame = (MTransactionId: string, more: object = {}) => ({
  MTransactionId,
  moduleInstanceId: `phone_${MODULE}`,
  ...more,
});
