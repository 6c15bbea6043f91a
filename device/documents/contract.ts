/** A record of any shape that JSON can hold. The store gives each its `_id`. */
export type Document = Readonly<Record<string, unknown>>;
export type Stored<Shape> = Shape & { readonly _id: string };

/**
 * Conditions on fields, all of which must hold: a value that the field equals, `{ $in: values }` or
 * `{ $exists: boolean }`. A dotted name goes into records. A field that must equal `undefined` matches nothing, but
 * `undefined` among the values of `$in` stands for a missing field.
 */
export type Query = Readonly<Record<string, unknown>>;

/** `$set` changes single fields, by dotted names too; any other record replaces the document, which keeps its `_id`. */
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

/** Documents kept over restarts. A change that resolved survives a kill; one that did not is there whole or not at all. */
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
