/**
 * With `satisfies Told<Form>` the compiler checks that a frame has all fields of the form. `But` names those that have
 * another name there or stay on the phone.
 */
export type Told<Form, But extends keyof Form = never> = {
  readonly [Name in Exclude<keyof Form, But> as Uncapitalize<Name & string>]: unknown;
} & { readonly [other: string]: unknown };
