/**
 * Whether so much time has passed since a moment, as `Date.now()` counts. A phone's clock may be set back, and the
 * moment then lies ahead. It counts as long ago, or nothing would happen until the clock has caught up.
 */
export function hasElapsed(milliseconds: number, since: number): boolean {
  const passed = Date.now() - since;
  return passed < 0 || passed >= milliseconds;
}
