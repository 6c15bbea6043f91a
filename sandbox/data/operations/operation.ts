import type { SqliteFile, Value } from '../sqlite';

/** What a phone sends for one action of its user. Some names are in upper or lower case, depending on the operation. */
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

/** Statements that run in the master copy and on the phones. */
export type Changes = readonly string[];

export type Verdict =
  /** Carries out the operation. */
  | { readonly changes: Changes }
  /** The reason, for the user to read. The phone itself takes back what it shows of the operation. */
  | { readonly refusal: string };

export interface Operation {
  readonly name: string;
  /** Decides by the data in the master copy, and changes nothing. `personId` is the user's number there. */
  readonly decide: (frame: Frame, master: SqliteFile, personId: string) => Promise<Verdict>;
}

export type Given = Readonly<Record<string, unknown>>;

/** A frame comes from outside, so check every value before using it. */
export const record = (value: unknown): Given => (typeof value === 'object' && value !== null ? (value as Given) : {});
export const text = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
export const orNothing = (value: unknown): Value => text(value) || null;

/**
 * Who did it and when, for the columns that every row has. Most operations name the person themselves. The phone's clock
 * may be wrong: it says when something was made, and the server when it has changed.
 */
export function stampsOf({ created, content }: Frame, personId: string) {
  const at = new Date(Date.parse(text(created)) || Date.now()).toISOString();
  const by = text(record(content).createdBy) || personId;
  return { created_by: by, created_dttm: at, modified_by: by, modified_dttm: new Date().toISOString() };
}
