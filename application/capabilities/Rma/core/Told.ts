/**
 * What an operation tells the server of a form. `But` names what goes by another name there, or stays on the phone; all
 * else has its own. With `satisfies` the compiler asks a frame for each field that the form gets.
 */
export type Told<Form, But extends keyof Form = never> = {
  readonly [Name in Exclude<keyof Form, But> as Uncapitalize<Name & string>]: unknown;
} & { readonly [other: string]: unknown };
