import { html } from 'hono/html';

/** A field on the page at /sandbox. It already contains an example. */
export interface Field<T> {
  readonly label: string;
  readonly draw: (name: string) => ReturnType<typeof html>;
  readonly read: (filledIn: string) => T;
}

export const text = (label: string, example = ''): Field<string> => ({
  label,
  draw: (name) => html`<input name="${name}" value="${example}" />`,
  read: String,
});

export const number = (label: string, example: number): Field<number> => ({
  label,
  draw: (name) => html`<input name="${name}" value="${example}" type="number" min="0" required />`,
  read: Number,
});

export const lines = (label: string, ...example: readonly string[]): Field<readonly string[]> => ({
  label: `${label}, one in each line`,
  draw: (name) => html`<textarea name="${name}" rows="3">${example.join('\n')}</textarea>`,
  read: (filledIn) => filledIn.split(/\r?\n/).filter(Boolean),
});

type Choices<T> = Readonly<Record<string, T>>;

/** Lets the user choose a value by its name. The choices may change while the sandbox runs. */
export const choice = <T>(label: string, choices: Choices<T> | (() => Choices<T>)): Field<T> => {
  const all = () => (typeof choices === 'function' ? choices() : choices);
  return {
    label,
    draw: (name) =>
      html`<select name="${name}">${Object.keys(all()).map((words) => html`<option>${words}</option>`)}</select>`,
    read: (chosen) => {
      if (!Object.hasOwn(all(), chosen)) throw new Error(`${label}: there is none to choose yet`);
      return all()[chosen] as T;
    },
  };
};

/** Lets the user choose one of these values, which are shown as they are. */
export const oneOf = <T extends string>(label: string, values: readonly T[]): Field<T> =>
  choice(label, Object.fromEntries(values.map((value) => [value, value])) as Choices<T>);

export const yesOrNo = (label: string) => choice(label, { yes: true, no: false });
