import type { Device } from './Device';

/**
 * Android now and then takes an object in use for released, and then refuses a call before it has begun
 * (SharedObjectRegistry.kt). This phone refuses the first call for each file and each address: then it shows every time
 * if the app does not repeat one. Each function that answers by a promise begins with this.
 */
export function mayCountAsReleased({ system, calls }: Device, what: string, refused = 1): void {
  const count = (calls.get(what) ?? 0) + 1;
  calls.set(what, count);
  if (system === 'android' && count === refused) throw new Error('Cannot use shared object that was already released');
}
