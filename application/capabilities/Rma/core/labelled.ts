export type LabelledValue = string | number | null | undefined;

/** A value that the user reads beside its name. */
export interface Labelled<Value = LabelledValue> {
  /** The key of the name. */
  readonly label: string;
  readonly value: Value;
}

type Names = Readonly<Record<string, string>>;

export const withLabels = <Labels extends Names, Values extends { readonly [Name in keyof Labels]: LabelledValue }>(
  labels: Labels,
  values: Values,
) =>
  Object.fromEntries(Object.entries(labels).map(([name, label]) => [name, { label, value: values[name] }])) as {
    readonly [Name in keyof Labels]: Labelled<Values[Name]>;
  };

/** Joins texts. One that is missing in the middle leaves an empty place. */
export const joinParts = (separator: string, ...parts: readonly (string | null | undefined)[]): string =>
  parts
    .map((part) => part ?? '')
    .join(separator)
    .trim();
