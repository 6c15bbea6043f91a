export const joinWithoutUselessSeparators = (list: readonly unknown[], separator = ' '): string =>
  list.filter(Boolean).map(String).join(separator);

export function removeDuplicatesBy<Item>(keyOf: (item: Item) => unknown, list: readonly Item[]): Item[] {
  const seen = new Set<unknown>();
  return list.filter((item) => {
    const key = keyOf(item);
    return !seen.has(key) && seen.add(key);
  });
}

/** A text as searches compare it. Its case does not matter, nor do blanks around it, and iPhones write ’ for '. */
export const searched = (text: string): string => text.trim().toLowerCase().replaceAll('’', "'");

/** Finds the values that contain a text. Each letter that the user types looks through thousands of them. */
export function containing(text: string): (value: unknown) => boolean {
  const wanted = searched(text);
  const read = wanted.includes("'") ? searched : (value: string) => value.toLowerCase();
  return (value) => value !== undefined && value !== null && read(String(value)).includes(wanted);
}
