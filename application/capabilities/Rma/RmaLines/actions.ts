import { Logger } from '../../../../base/log/Logger';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { DataAccess } from '../../../data/access';
import { wrapAction } from '../../../frame/actions/ActionWrapper';
import { loadingCounter } from '../../../frame/slices/loading';
import { getFsmUserAsync } from '../core/RmaManager';
import { GET_RMA_LINES_BY_REQUEST_ID_SQL } from './queries';
import { rowOf, type StoredLine } from './rows';
import { rmaLinesSlice } from './slice';

const logger = new Logger('LinesRma');
const types = rmaLinesSlice.actions;
const counter = loadingCounter(rmaLinesSlice, (result) => types.LOADING({ result }));

export const renderLines = (requestId: string): AppThunk<Promise<unknown>> =>
  wrapAction(async (dispatch) => {
    const stored = await DataAccess.sql.fetchDataFromLocalStorage<StoredLine>(GET_RMA_LINES_BY_REQUEST_ID_SQL, [
      String(requestId),
    ]);
    const { region } = await getFsmUserAsync();
    dispatch(types.RENDER_LINES({ rmaLines: stored.map((line) => rowOf(line, region)), requestId }));
  }, logger)
    .withLoadingState(counter)
    .onExceptionWithErrorNotification()
    .toAction();

export const reloadRmaLines = (): AppThunk<Promise<unknown>> => (dispatch, getState) =>
  dispatch(renderLines(sliceOf(getState(), rmaLinesSlice).RequestId));
