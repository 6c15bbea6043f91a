/**
 * Fills the gaps of an answer, so that the reports can rely on every field. `blank` is an example of the answer: its
 * values replace what is missing or null. For a list it has one item, which is an example for all.
 */
export function whole<Answer>(blank: Answer, told: unknown): Answer {
  if (Array.isArray(blank)) {
    const items: readonly unknown[] = Array.isArray(told) ? told : [];
    return items.map((item) => whole(blank[0], item)) as Answer;
  }
  if (typeof blank !== 'object' || blank === null) return (told ?? blank) as Answer;
  const given = Object(told);
  const filled = Object.entries(blank).map(([field, value]) => [field, whole(value, given[field])]);
  return { ...given, ...Object.fromEntries(filled) };
}
