/** Asks a slow question early. The answer serves one caller. If none has come, the question is asked again. */
export function askedAhead<Subject, Answer>(ask: (subject: Subject) => Promise<Answer>) {
  let ahead: { readonly subject: Subject; readonly answer: Promise<Answer> } | undefined;
  return {
    askAhead(subject: Subject): void {
      ahead = { subject, answer: ask(subject) };
      ahead.answer.catch(() => undefined);
    },
    ask(subject: Subject): Promise<Answer> {
      const known = ahead && ahead.subject === subject ? ahead.answer : undefined;
      ahead = undefined;
      return known?.catch(() => ask(subject)) ?? ask(subject);
    },
    /** Drops an answer that nobody has needed: later it would be old. */
    forget(): void {
      ahead = undefined;
    },
  };
}
