/**
 * What somebody can do to the world from outside, with the words and fields that the page at /sandbox shows for it:
 *
 *   dropAnswers: once('The next answers get lost.', [PATH, TIMES], (path, times = 1) => …)
 *
 * A test calls it as the function that it is: `sandbox.controls.dropAnswers('/dispatcher/')`.
 */
import type { Field } from './fields';

/** In the order of the page: what passes by itself comes first, what stays comes last. */
export const KINDS = {
  once: 'Happens once',
  look: 'Only looks',
  lasting: 'Stays until it is changed again',
} as const;

/** A parameter has a field; one that is a record has a field for each of its own. */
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
