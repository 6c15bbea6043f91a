import { Logger } from '../../../../base/log/Logger';
import type { Navigation } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { askUser } from '../../../../components/ModalWindow/askUser';
import { findForm, forgetForm, forgetForms, storeForm } from '../core/unfinished/forms';
import { navigateToLinesView } from './lines';
import { newRmaSlice, type UnfinishedRma } from './slice';

const logger = new Logger('NewRmaActions');

const FORM = 'rma';

/** Part of the order itself: what was ordered must not be offered once more. */
export const forgetUnfinished = forgetForms(FORM);

/** Keeps what was entered so far: the form may be left, or the app killed, before it is ordered. */
export const keepUnfinished = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const { inputs, rmaLines, loading } = sliceOf(getState(), newRmaSlice);
  // What is being ordered is safe already.
  if (loading > 0) return;
  await (rmaLines.length > 0 ? storeForm(FORM, { inputs, rmaLines } satisfies UnfinishedRma) : forgetForm(FORM));
};

/** Asks whether to go on with what was begun before. Until new lines take its place, "No" is not the last word. */
export const offerUnfinished =
  (navigation: Navigation, isOpen: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const unfinished = await findForm<UnfinishedRma>(FORM).catch((error) => void logger.error(error));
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
