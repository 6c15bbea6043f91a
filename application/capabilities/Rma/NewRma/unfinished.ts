import { Logger } from '../../../../base/log/Logger';
import type { Navigation } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { askUser } from '../../../../components/ModalWindow/askUser';
import type { Statement } from '../../../../device/sqlite';
import { DataAccess } from '../../../data/access';
import { writeRows } from '../core/writeRows';
import { navigateToLinesView } from './lines';
import { newRmaSlice, type UnfinishedRma } from './slice';

const logger = new Logger('NewRmaActions');

const TABLE = { sql: 'CREATE TABLE IF NOT EXISTS kept_unfinished_rma (id INTEGER PRIMARY KEY, content TEXT)' };

/** Part of the order itself: what was ordered must not be offered once more. */
export const forgetUnfinished: readonly Statement[] = [TABLE, { sql: 'DELETE FROM kept_unfinished_rma' }];

/** Keeps what was entered so far: the form may be left, or the app killed, before it is ordered. */
export const keepUnfinished = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const { inputs, rmaLines, loading } = sliceOf(getState(), newRmaSlice);
  // What is being ordered is safe already.
  if (loading > 0) return;
  const content = JSON.stringify({ inputs, rmaLines } satisfies UnfinishedRma);
  const keep = { sql: 'INSERT INTO kept_unfinished_rma VALUES (1, ?)', parameters: [content] };
  await writeRows(rmaLines.length > 0 ? [...forgetUnfinished, keep] : forgetUnfinished).catch((error) =>
    logger.error(error),
  );
};

async function findUnfinished(): Promise<UnfinishedRma | undefined> {
  await writeRows([TABLE]);
  const [kept] = await DataAccess.sql.fetchDataFromLocalStorage<{ readonly content: string }>(
    'SELECT content FROM kept_unfinished_rma',
  );
  return kept && JSON.parse(kept.content);
}

/** Asks whether to go on with what was begun before. Until new lines take its place, "No" is not the last word. */
export const offerUnfinished =
  (navigation: Navigation, isOpen: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const unfinished = await findUnfinished().catch((error) => void logger.error(error));
    if (!unfinished || !isOpen()) return;
    askUser({
      title: 'NewRma.Unfinished.Title',
      content: 'NewRma.Unfinished.Text',
      values: { lines: unfinished.rmaLines.length },
      onYes: () => {
        if (!isOpen()) return;
        dispatch(newRmaSlice.actions.GO_ON(unfinished));
        dispatch(navigateToLinesView(navigation));
      },
    });
  };
