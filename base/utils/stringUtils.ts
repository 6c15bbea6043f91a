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
export const searched = (text: unknown): string => String(text).trim().toLowerCase().replaceAll('’', "'");
