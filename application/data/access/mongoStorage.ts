import {
  type Document,
  documents,
  eraseRemoved,
  type FindOptions,
  type Query,
  type Stored,
  type Update,
  type UpdateOptions,
} from '../../../device/documents';

/**
 * Module records (`_object_type`) and queued operations (`op_status`) share the default collection, so every query
 * names the field that only its own kind has.
 */
export const mongoStorage = {
  insert: <Shape extends object>(document: Shape, collection?: string): Promise<Stored<Shape>> =>
    documents(collection).insert(document),

  find: <Shape = Document>(
    query: Query = {},
    options: FindOptions = {},
    projection?: Readonly<Record<string, 0>>,
    collection?: string,
  ): Promise<Stored<Shape>[]> => documents(collection).find<Shape>(query, options, projection),

  count: (query: Query = {}, collection?: string): Promise<number> => documents(collection).count(query),

  update: (query: Query, update: Update, options: UpdateOptions = {}, collection?: string): Promise<number> =>
    documents(collection).update(query, update, options),

  remove: (query: Query = {}, multi = false, collection?: string): Promise<number> =>
    documents(collection).remove(query, multi),

  eraseRemoved,
};
