import type { Device } from './Device';

/**
 * Android now and then takes an object in use for released, and then refuses a call before it has begun
 * (SharedObjectRegistry.kt). This phone refuses the first call for each file and each address: then it shows every time
 * if the app does not repeat one. Each function that answers by a promise begins with this.
 */
export function mayCountAsReleased({ system, refused }: Device, what: string): void {
  if (system === 'ios' || refused.has(what)) return;
  refused.add(what);
  throw new Error('Cannot use shared object that was already released');
}
