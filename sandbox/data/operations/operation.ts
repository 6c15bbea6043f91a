import type { Person } from '../../people';
import type { SqliteFile, Value } from '../sqlite';

/** What a phone sends for one action of its user. The kinds differ in the case of some names. */
export interface Frame {
  readonly formId?: string;
  readonly buttonId?: string;
  readonly created?: string;
  readonly mTransactionId?: string;
  readonly MTransactionId?: string;
  readonly moduleInstanceId?: string;
  readonly ModuleInstanceId?: string;
  readonly content?: unknown;
}

export type Verdict =
  /** The statements that carry the operation out, on the master copy and on the phones. */
  | { readonly changes: readonly string[] }
  /** What the user reads. */
  | { readonly refusal: string };

/** Decides about an operation by what the master copy holds; it changes nothing itself. */
export type Operation = (frame: Frame, master: SqliteFile, person: Person) => Promise<Verdict>;

export type Given = Readonly<Record<string, unknown>>;

/** A frame comes from outside: nothing in it is what it should be until it is looked at. */
export const record = (value: unknown): Given => (typeof value === 'object' && value !== null ? (value as Given) : {});
export const text = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
export const orNothing = (value: unknown): Value => text(value) || null;
