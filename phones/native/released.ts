let calls = 0;

/**
 * Android now and then takes an object in use for released, and then refuses a call before it has begun
 * (SharedObjectRegistry.kt). Each function that answers by a promise begins with this.
 */
export function mayCountAsReleased(os: 'android' | 'ios'): void {
  calls += 1;
  if (os === 'android' && calls % 97 === 0) throw new Error('Cannot use shared object that was already released');
}
