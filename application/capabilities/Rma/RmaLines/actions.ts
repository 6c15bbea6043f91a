import { Logger } from '../../../../base/log/Logger';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { DataAccess } from '../../../data/access';
import { countedBy } from '../../../frame/actions/counted';
import { getFsmUserAsync } from '../core/RmaManager';
import { GET_RMA_LINES_BY_REQUEST_ID_SQL } from './queries';
import { rowOf, type StoredLine } from './rows';
import { rmaLinesSlice } from './slice';

const types = rmaLinesSlice.actions;
const counted = countedBy(rmaLinesSlice, (result) => types.LOADING({ result }), new Logger('LinesRma'));

export const renderLines = (requestId: string): AppThunk<Promise<unknown>> =>
  counted(async (dispatch) => {
    const stored = await DataAccess.sql.fetchDataFromLocalStorage<StoredLine>(GET_RMA_LINES_BY_REQUEST_ID_SQL, [
      String(requestId),
    ]);
    const { region } = await getFsmUserAsync();
    dispatch(types.RENDER_LINES({ rmaLines: stored.map((line) => rowOf(line, region)), requestId }));
  });

export const reloadRmaLines = (): AppThunk<Promise<unknown>> => (dispatch, getState) =>
  dispatch(renderLines(sliceOf(getState(), rmaLinesSlice).RequestId));
