import type { Input } from '../../../frame/slices/inputs';

/** What was entered, under other names, such as those of the columns. */
export const enteredAs = <Name extends string, As extends string>(
  inputs: Readonly<Record<Name, Input<string>>>,
  names: Readonly<Record<Name, As>>,
) =>
  Object.fromEntries(Object.entries<As>(names).map(([name, as]) => [as, inputs[name as Name].value])) as Readonly<
    Record<As, string>
  >;
