/** Older ones count as never tried: the queue looks at each of these before it passes it over. */
const MOST = 100;

const ids = new Set<string>();

/** The operations that did not get through since the app started, longest ago first. */
export const failures = {
  ids: ids as ReadonlySet<string>,
  forget: (id: string): void => {
    ids.delete(id);
  },
  forgetAll: (): void => ids.clear(),
  note(id: string): void {
    ids.delete(id);
    ids.add(id);
    for (const oldest of ids) if (ids.size > MOST) ids.delete(oldest);
  },
};
