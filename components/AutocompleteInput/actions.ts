import type { AppThunk } from '../../base/store';
import { fetchRows, type Row } from './rowSource';
import { rowsFetched } from './slice';

/** Loads the suggestions. If that fails there are none, and the user can still type. */
export const fetchDataFromDb =
  (sql: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const rows = await fetchRows(sql).catch((): readonly Row[] => []);
    dispatch(rowsFetched({ dataSource: rows.map((row, itemUniqueKey) => ({ ...row, itemUniqueKey })) }));
  };
