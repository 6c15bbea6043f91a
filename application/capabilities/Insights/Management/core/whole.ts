/**
 * An answer without gaps. `blank` is an example of it, whose values stand in for what is missing or null; of a list, one
 * blank item says what each is like. The reports can then take every field for granted.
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
