export const joinWithoutUselessSeparators = (list: readonly unknown[], separator = ' '): string =>
  list.filter(Boolean).map(String).join(separator);

export function removeDuplicatesBy<Item>(keyOf: (item: Item) => unknown, list: readonly Item[]): Item[] {
  const seen = new Set<unknown>();
  return list.filter((item) => {
    const key = keyOf(item);
    return !seen.has(key) && seen.add(key);
  });
}
