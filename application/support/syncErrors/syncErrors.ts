import type { SearchColumns } from '../../../components/SearchScreen';

/** An order or a change that the server refused, as the active module's database lists it. */
export interface SyncError {
  /** The id of the refused record. */
  readonly id: string | null;
  readonly tableName: string | null;
  readonly errorStatus: string | null;
  readonly errorMessage: string | null;
  /** Tells the refused lines of one RMA apart. */
  readonly itemUniqueKey?: number;
}

/**
 * Orders without a number come first, since they can be corrected. Databases that the server made earlier also list
 * errors of orders that were deleted or ordered anew; those are left out.
 */
export const QUERY_SYNC_ERRORS_SQL = `SELECT * FROM sync_error_view WHERE NOT EXISTS
  (SELECT 1 FROM request WHERE request_id = sync_error_view.id AND req_status = 'DELETED')
  ORDER BY id < '0' DESC, id DESC`;

export type StoredError = Readonly<
  Record<'id' | 'table_name' | 'cust_error_status' | 'cust_error_message', string | null>
>;

export const errorOf = (row: StoredError, itemUniqueKey: number): SyncError => ({
  id: row.id,
  tableName: row.table_name,
  errorStatus: row.cust_error_status,
  errorMessage: row.cust_error_message,
  itemUniqueKey,
});

export const COLUMNS: SearchColumns<SyncError> = { id: 'SyncErrors.Id', tableName: 'SyncErrors.TableName' };

/** The screen that shows a record of this table, and the parameter that names the record. */
export const OBJECT_DETAILS_SCREEN: Readonly<
  Record<string, { readonly route: 'DetailsRma'; readonly idParamName: 'requestId' } | undefined>
> = {
  request: { route: 'DetailsRma', idParamName: 'requestId' },
};
