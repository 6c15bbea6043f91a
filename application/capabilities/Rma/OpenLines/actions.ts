import { type AppThunk, sliceOf } from '../../../../base/store';
import { findRecords } from '../../../../components/SearchScreen';
import { DataAccess } from '../../../data/access';
import { rowsNow } from '../../../data/rowsOfNow';
import type { OpenLinesList } from './lists';
import { STORED, shownOn } from './openLines';

export const fetchLines = ({ slice, counted, query, isDueByTheHour }: OpenLinesList): AppThunk<Promise<unknown>> =>
  counted(async (dispatch) => {
    const shown = rowsNow();
    const stored = await DataAccess.sql.fetchLongList(query, STORED);
    const lines = stored.map(shownOn(new Date(), isDueByTheHour)).sort((one, other) => one.order - other.order);
    dispatch(slice.actions.FETCH_LINES({ lines, shown }));
  });

export const filterLines =
  ({ slice, columns, alsoSearched }: OpenLinesList, text: string): AppThunk =>
  (dispatch, getState) => {
    const { lines } = sliceOf(getState(), slice);
    const filteredLines = findRecords(lines, { ...columns, ...alsoSearched }, text);
    dispatch(slice.actions.FILTER_LINES({ filteredLines }));
  };
