interface Origin {
  readonly personId: unknown;
  readonly now: string;
}

/** The columns that say who wrote a row, and when. */
export function stampsOf({ personId, now }: Origin) {
  const person = String(personId ?? '');
  return { created_by: person, created_dttm: now, modified_by: person, modified_dttm: now };
}
