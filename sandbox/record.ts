/** Newest last; old ones go so that a sandbox left running for weeks does not fill the memory. */
const KEPT = 2000;

export function record<T>(list: T[], item: T): void {
  list.push(item);
  if (list.length > KEPT) list.splice(0, list.length - KEPT);
}
