/**
 * Whether so much time has passed since a moment, as `Date.now()` counts. A phone's clock can be set back: a moment that
 * lies ahead is long ago, or nothing would happen until the clock has caught up with it.
 */
export function hasElapsed(milliseconds: number, since: number): boolean {
  const passed = Date.now() - since;
  return passed < 0 || passed >= milliseconds;
}
