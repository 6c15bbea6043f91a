/** Makes each answer once: thousands of rows share a few texts, and texts are slow to make. */
export function rememberAnswers<Answer>(make: (one: string | null, other: string | null) => Answer): typeof make {
  const made = new Map<string, Answer>();
  return (one, other) => {
    const key = `${one}\n${other}`;
    const answer = made.get(key) ?? make(one, other);
    made.set(key, answer);
    return answer;
  };
}
