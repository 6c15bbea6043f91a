import { html, raw } from 'hono/html';
import { type Control, KINDS, type Taken } from './control';
import type { Field } from './fields';
import { page } from './services/page';

const isField = (taken: Taken): taken is Field<unknown> => typeof taken.draw === 'function';

const draw = (taken: Taken, name: string): ReturnType<typeof html> =>
  isField(taken)
    ? html`<label>${taken.label}${taken.draw(name)}</label>`
    : html`${Object.entries(taken).map(([part, one]) => draw(one, `${name}.${part}`))}`;

const read = (taken: Taken, name: string, form: FormData): unknown =>
  isField(taken)
    ? taken.read(String(form.get(name)))
    : Object.fromEntries(Object.entries(taken).map(([part, one]) => [part, read(one, `${name}.${part}`, form)]));

/** Reads a control's arguments from its form on the page. */
export const filledIn = ({ takes }: Control, form: FormData): unknown[] =>
  takes.map((taken, index) => read(taken, String(index), form));

/** Writes each value on a line of its own. Those of a record stand below its name, a little further to the right. */
function inWords(value: unknown, margin = ''): string {
  if (typeof value !== 'object' || value === null) return `${margin}${value}`;
  if (Array.isArray(value))
    return value.map((one) => inWords(one, margin)).join(typeof value[0] === 'object' ? '\n\n' : '\n');
  return Object.entries(value)
    .filter(([, one]) => one !== undefined && one !== null)
    .map(([name, one]) =>
      typeof one === 'object' && one !== null
        ? `${margin}${name}:\n${inWords(one, `${margin}   `)}`
        : `${margin}${name}: ${one}`,
    )
    .join('\n');
}

export const answerInWords = ({ kind, sentence }: Control, answer: unknown): string =>
  kind === 'look' ? inWords(answer ?? []) || 'Nothing yet.' : `Done. ${sentence}`;

const SCRIPT = `
  for (const form of document.forms) form.onsubmit = async (event) => {
    event.preventDefault();
    const answer = await fetch(form.action, { method: 'POST', body: new FormData(form) }).catch(() => undefined);
    form.querySelector('output').textContent = (await answer?.text()) ?? 'The sandbox does not answer: it has stopped.';
  };`;

const controlOnPage = ([name, { kind, sentence, takes }]: [string, Control]) => html`<details name="control">
    <summary>${sentence}</summary>
    <form method="post" enctype="multipart/form-data" action="/sandbox/${name}">
      ${takes.map((taken, index) => draw(taken, String(index)))}
      <button>${kind === 'look' ? 'Show' : 'Do it'}<small>Tests call it ${name}</small></button>
      <output></output>
    </form>
  </details>`;

export const controlsPage = (controls: Readonly<Record<string, Control>>) =>
  page(
    'Sandbox',
    html`<h1>Sandbox</h1>
      <p>Choose what happens to the app, then go on with the app and see what it makes of it.</p>
      ${Object.entries(KINDS).map(
        ([kind, title]) => html`<h2>${title}</h2>
          ${Object.entries(controls)
            .filter(([, control]) => control.kind === kind)
            .map(controlOnPage)}`,
      )}
      <script>${raw(SCRIPT)}</script>`,
  );
