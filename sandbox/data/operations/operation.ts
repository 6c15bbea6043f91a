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

/** Statements for the master copy and the phones. */
export type Changes = readonly string[];

export type Verdict =
  /** What carries the operation out. */
  | { readonly changes: Changes }
  /** What the user reads. */
  | { readonly refusal: string };

/** A phone shows at once what its user asked for. After a refusal it has to hear that nothing came of it. */
export interface Amends {
  readonly changes: Changes;
  /** The refusal itself stands on the phone until the user asks for news. */
  readonly atNextSync: Changes;
}

export interface Operation {
  readonly name: string;
  /** Decides by what the master copy holds, and changes nothing itself. */
  readonly decide: (frame: Frame, master: SqliteFile, person: Person) => Promise<Verdict>;
  readonly amends?: (frame: Frame, master: SqliteFile) => Promise<Amends>;
}

export type Given = Readonly<Record<string, unknown>>;

/** A frame comes from outside: nothing in it is what it should be until it is looked at. */
export const record = (value: unknown): Given => (typeof value === 'object' && value !== null ? (value as Given) : {});
export const text = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
export const orNothing = (value: unknown): Value => text(value) || null;

/** When the user did it, and who that was, as each row tells. */
export function stampsOf({ created }: Frame, { signum }: Person) {
  const at = new Date(Date.parse(text(created)) || Date.now()).toISOString();
  return { created_by: signum, created_dttm: at, modified_by: signum, modified_dttm: at };
}
