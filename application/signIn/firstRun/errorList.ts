interface WithErrors {
  readonly errors: readonly string[];
}

/** The newest messages of a screen's error box. */
export const updateErrors = ({ errors }: WithErrors, message?: string, limit = 3): readonly string[] =>
  message ? [...errors, message].slice(-limit) : errors;

export const standardErrorAction = <State extends WithErrors>(
  state: State,
  { payload: { errorMsg } }: { readonly payload: { readonly errorMsg?: string } },
): State => (errorMsg ? { ...state, errors: updateErrors(state, errorMsg) } : state);
