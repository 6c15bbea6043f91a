import { Logger } from '../../../../base/log/Logger';
import type { Navigation } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { askUser } from '../../../../components/ModalWindow/askUser';
import { windowsClosed } from '../../../../components/ModalWindow/windowsClosed';
import type { Statement } from '../../../../device/sqlite';
import { findForm, forgetForms } from '../core/unfinished/forms';
import { navigateToLinesView } from './lines';
import { newRmaSlice, type UnfinishedRma } from './slice';

const logger = new Logger('NewRmaActions');

const FORM = 'rma';
/** An RMA without lines is kept under a name of its own, so that it never replaces one that has lines. */
const HEADER = `${FORM} header`;
/** The corrections of a refused order are kept for that order alone. */
const correctionsOf = (baseRequestId: string) => `again ${baseRequestId}`;

/** The name under which the form is kept. */
export function formOf({ rmaLines }: UnfinishedRma, baseRequestId?: string): string {
  if (baseRequestId) return correctionsOf(baseRequestId);
  return rmaLines.length > 0 ? FORM : HEADER;
}

/** Runs in the same transaction as the order: what was ordered must not be offered again. */
export const forgetUnfinished = (baseRequestId?: string): readonly Statement[] =>
  forgetForms(baseRequestId ? correctionsOf(baseRequestId) : FORM);

const ENTERED = [
  'placeId',
  'shipTo',
  'po',
  'customerRef',
  'contact',
  'notaFiscal',
  'problemDescription',
] as const satisfies readonly (keyof UnfinishedRma['inputs'])[];

/** Whether the user has changed the form since it was filled. An empty form never counts as changed. */
export function isEntered({ inputs, rmaLines }: UnfinishedRma, filled: UnfinishedRma): boolean {
  const isSame =
    rmaLines.length === filled.rmaLines.length &&
    rmaLines.every((line, index) => line === filled.rmaLines[index]) &&
    ENTERED.every((name) => inputs[name].value === filled.inputs[name].value);
  return !isSame && (rmaLines.length > 0 || ENTERED.some((name) => inputs[name].value));
}

interface Opening {
  readonly navigation: Navigation;
  readonly isOpen: () => boolean;
  readonly filled: UnfinishedRma;
}

/** Asks whether to go on with an RMA that was begun before. After "No" it stays, and is offered again the next time. */
const offer =
  ([form, ...others]: readonly string[], opening: Opening): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!form) return;
    const askForNext = () => dispatch(offer(others, opening));
    const kept = await findForm<UnfinishedRma>(form).catch((error) => void logger.error(error));
    if (!kept) return askForNext();

    await windowsClosed();
    const { navigation, isOpen, filled } = opening;
    if (!isOpen() || isEntered(sliceOf(getState(), newRmaSlice), filled)) return;
    const hasLines = form === FORM;
    askUser({
      title: hasLines ? 'NewRma.Unfinished.Title' : 'UnfinishedForm.Title',
      content: hasLines ? 'NewRma.Unfinished.Text' : 'UnfinishedForm.Text',
      values: { lines: kept.rmaLines.length },
      onYes: () => {
        if (!isOpen()) return;
        dispatch(newRmaSlice.actions.GO_ON(kept));
        if (hasLines) dispatch(navigateToLinesView(navigation));
      },
      onNo: () => void askForNext(),
    });
  };

export const offerUnfinished = (opening: Opening, baseRequestId?: string) =>
  offer(baseRequestId ? [correctionsOf(baseRequestId)] : [HEADER, FORM], opening);
