/** Drops old items, so that a sandbox can run for weeks without filling the memory. */
const KEPT = 2000;

export function record<T>(list: T[], item: T): void {
  list.push(item);
  if (list.length > KEPT) list.splice(0, list.length - KEPT);
}
