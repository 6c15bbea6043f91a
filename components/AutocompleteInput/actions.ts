import type { AppThunk } from '../../base/store';
import { fetchRows, type Row } from './rowSource';
import { rowsFetched } from './slice';

/** Fills the suggestions. The field works without them too, so a query that fails leaves none and says nothing. */
export const fetchDataFromDb =
  (sql: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const rows = await fetchRows(sql).catch((): readonly Row[] => []);
    dispatch(rowsFetched({ dataSource: rows.map((row, itemUniqueKey) => ({ ...row, itemUniqueKey })) }));
  };
