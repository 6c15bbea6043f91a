import { Logger } from '../../../../base/log/Logger';
import type { Navigation } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { askUser } from '../../../../components/ModalWindow/askUser';
import { windowsClosed } from '../../../../components/ModalWindow/windowsClosed';
import { findForms, forgetForm, type KeptForm } from '../core/unfinished/forms';
import { correctionsOf, RMA } from './formNames';
import { navigateToLinesView } from './lines';
import { type HeaderName, type NewRmaState, newRmaSlice, type UnfinishedRma } from './slice';

const logger = new Logger('NewRmaActions');
const { CLEAR_STATE, FILLED, GO_ON } = newRmaSlice.actions;

/** Whether the user has changed the form since it was filled. */
export const isEntered = ({ inputs, rmaLines, filled }: NewRmaState): boolean =>
  filled !== undefined &&
  (rmaLines.length !== filled.rmaLines.length ||
    rmaLines.some((line, index) => line !== filled.rmaLines[index]) ||
    Object.entries(filled.inputs).some(([name, { value }]) => value !== inputs[name as HeaderName].value));

/** Empties the form. What was kept of it is deleted, and the next change is kept in its place. */
export const clearRma = (): AppThunk => (dispatch, getState) => {
  const { keptAs } = sliceOf(getState(), newRmaSlice);
  dispatch(CLEAR_STATE());
  dispatch(FILLED({ keptAs }));
};

interface Opening {
  readonly navigation: Navigation;
  readonly isOpen: () => boolean;
}

/** What tells one RMA from another. */
const subjectOf = ({ inputs, rmaLines }: UnfinishedRma): string =>
  [inputs.placeId, inputs.customerRef, inputs.problemDescription]
    .map(({ value }) => value)
    .concat(rmaLines.map(({ PartId }) => PartId))
    .filter(Boolean)
    .join(', ');

/**
 * The names of the RMAs that are being ordered, or were since the app started. Nobody is offered these: they would be
 * ordered twice.
 */
export const ordered = new Set<string>();

/** Whether a refused RMA was ordered again. Until its rows are written, and read, it still looks as if it were not. */
export const isOrderedAgain = (requestId: string): boolean =>
  [...ordered].some((form) => `${form} `.startsWith(`${correctionsOf(requestId)} `));

/** Asks whether to go on with an RMA that was begun before. After "No" it stays, and is offered again the next time. */
const offer =
  ([kept, ...others]: readonly KeptForm<UnfinishedRma>[], opening: Opening): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!kept) return;
    await windowsClosed();
    const { navigation, isOpen } = opening;
    const state = sliceOf(getState(), newRmaSlice);
    if (!isOpen() || isEntered(state) || ordered.has(state.keptAs)) return;
    const { form, content } = kept;
    const isNew = form.startsWith(RMA);
    const hasLines = isNew && content.rmaLines.length > 0;
    const askForNext = () => void dispatch(offer(others, opening));
    askUser({
      title: hasLines ? 'NewRma.Unfinished.Title' : 'UnfinishedForm.Title',
      content: isNew ? 'NewRma.Unfinished.Text' : 'NewRma.Unfinished.Corrections',
      values: { lines: content.rmaLines.length, subject: subjectOf(content) },
      onYes: () => {
        if (!isOpen()) return;
        dispatch(GO_ON({ ...content, keptAs: form }));
        if (hasLines) dispatch(navigateToLinesView(navigation));
      },
      onNo: askForNext,
      onDelete: () => {
        void forgetForm(form);
        askForNext();
      },
    });
  };

/** Offers what was begun under such names and not ordered, the newest first. */
export const offerUnfinished =
  (names: string, opening: Opening): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const kept = (await findForms<UnfinishedRma>(names).catch((error) => logger.error(error))) ?? [];
    const unfinished = kept.filter(({ form }) => !ordered.has(form));
    await dispatch(offer(unfinished, opening));
  };
