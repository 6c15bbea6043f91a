import type { Input } from '../../../frame/slices/inputs';

/** What was entered, under other names, such as those of the columns. Keyboards add a blank behind a suggested word. */
export const enteredAs = <Name extends string, As extends string>(
  inputs: Readonly<Record<NoInfer<Name>, Input<string>>>,
  names: Readonly<Record<Name, As>>,
) =>
  Object.fromEntries(
    Object.entries<As>(names).map(([name, as]) => [as, String(inputs[name as Name].value ?? '').trim()]),
  ) as Readonly<Record<As, string>>;
