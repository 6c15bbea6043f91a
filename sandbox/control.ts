/**
 * A control changes the world from outside. It brings the sentence and the fields that the page at /sandbox shows:
 *
 *   dropAnswers: once('The next answers get lost.', [PATH, TIMES], (path, times = 1) => …)
 *
 * It is a function, which a test can call: `sandbox.controls.dropAnswers('/dispatcher/')`.
 */
import type { Field } from './fields';

/** The page shows them in this order. */
export const KINDS = {
  once: 'Happens once',
  look: 'Only looks',
  lasting: 'Stays until it is changed again',
} as const;

/** Each parameter has a field. A parameter that is a record has one for each of its values. */
export type Taken = Field<unknown> | { readonly [name: string]: Taken };
type ValueOf<One> = One extends Field<infer Value> ? Value : { readonly [Name in keyof One]: ValueOf<One[Name]> };
type ValuesOf<All extends readonly Taken[]> = { readonly [I in keyof All]: ValueOf<All[I]> };

interface Description {
  readonly kind: keyof typeof KINDS;
  readonly sentence: string;
  readonly takes: readonly Taken[];
}

export type Control = Description & ((...given: never[]) => unknown);

const controlOf =
  (kind: Description['kind']) =>
  <const All extends readonly Taken[], Run extends (...given: ValuesOf<All>) => unknown>(
    sentence: string,
    takes: All,
    run: Run,
  ): Run & Description =>
    Object.assign(run, { kind, sentence, takes });

export const once = controlOf('once');
export const look = controlOf('look');
export const lasting = controlOf('lasting');
