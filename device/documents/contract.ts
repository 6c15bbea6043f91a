/** A record of any shape that JSON can hold. The store gives each its `_id`. */
export type Document = Readonly<Record<string, unknown>>;
export type Stored<Shape> = Shape & { readonly _id: string };

/**
 * Conditions on fields, which must all hold: a value that the field equals, `{ $in: values }`, `{ $exists: boolean }`,
 * or `{ $ne: value }` for a field that is there with another value. A dotted name leads into records. No field equals
 * `undefined`, but among the values of `$in` it stands for a missing field.
 */
export type Query = Readonly<Record<string, unknown>>;

/** `$set` changes fields, whose names may be dotted. Any other record replaces the document, but not its `_id`. */
export type Update = { readonly $set: Readonly<Record<string, unknown>> } | Document;

export interface FindOptions {
  /** 1 for ascending, -1 for descending. Documents that are equal, or no `sort`, come in the order of insertion. */
  readonly sort?: Readonly<Record<string, 1 | -1>>;
  readonly skip?: number;
  readonly limit?: number;
}

export interface UpdateOptions {
  /** Changes every match, not just the first. */
  readonly multi?: boolean;
  /** Inserts the update when nothing matches. */
  readonly upsert?: boolean;
}

/** Documents that stay over restarts. A kill leaves each change whole or not at all. One that has resolved stays. */
export interface DocumentCollection {
  insert<Shape extends object>(document: Shape): Promise<Stored<Shape>>;
  /** A projection leaves out the fields that it gives as 0. */
  find<Shape = Document>(
    query?: Query,
    options?: FindOptions,
    projection?: Readonly<Record<string, 0>>,
  ): Promise<Stored<Shape>[]>;
  count(query?: Query): Promise<number>;
  /** Answers how many documents changed. */
  update(query: Query, update: Update, options?: UpdateOptions): Promise<number>;
  /** Removes the first match, or with `multi` every one; answers how many went. */
  remove(query: Query, multi?: boolean): Promise<number>;
}
