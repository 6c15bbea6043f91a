import { type Navigation, paramsOf, routeTo } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { CustomModal, FILLED } from '../../../../components/ModalWindow';
import { runValidators } from '../../../../components/Validators';
import { tellOfServerChange } from '../../../data/serverChanges';
import { menuSubsectionParamsForReset, navigateAboveMenu } from '../../../frame/actions/CommonActions';
import { dateNoTime } from '../../../frame/dates/DateTimeFormatter';
import { closeForm } from '../core/unfinished/forms';
import { createRma } from '../createRma/createRma';
import { AddressIsGone } from '../createRma/lookups';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import { DESIRED_DATE } from '../NewRmaLine/validation';
import { counted, logger } from './actions';
import { newRmaSlice } from './slice';
import { ordered } from './unfinished';

const NEEDS_A_HAND = ['oversized', 'supersized'];

/** Orders at once, unless there are oversized parts. Then the user first reads where these cannot be delivered. */
export function confirmOversized(lines: readonly RmaLine[], order: () => unknown): void {
  if (!lines.some(({ Oversized }) => NEEDS_A_HAND.includes(Oversized?.toLowerCase()))) {
    order();
    return;
  }
  CustomModal({
    title: t('NewRmaLine.Information'),
    content: t('NewRmaLine.OrderRmaWithOversizedParts'),
    buttons: [{ text: t('Commons.Close') }, { text: t('NewRma.OrderRMA'), onPress: order, ...FILLED }],
  });
}

export function navigateBackToRmaSearch(navigation: Navigation): void {
  const menuSubsectionParams = menuSubsectionParamsForReset();
  navigateAboveMenu(navigation, routeTo('RmaSearch', menuSubsectionParams && { menuSubsectionParams }));
}

/** Opens a form that holds only these lines. */
export const navigateBackToRma = (navigation: Navigation, rmaLines: readonly RmaLine[]): void =>
  navigateAboveMenu(navigation, routeTo('NewRma', { rmaLines }));

function sayWhatWentWrong(error: unknown): void {
  logger.error(error);
  CustomModal({
    title: t('NewRma.Alerts.OrderFailedTitle'),
    content: t(error instanceof AddressIsGone ? 'NewRma.Alerts.AddressIsGone' : 'NewRma.Alerts.OrderFailedText'),
  });
}

type EditLine = (line: RmaLine) => unknown;

/** A desired day may have passed since the user chose it. They then read in which line, and can open that. */
function sayWhichDayHasPassed(lines: readonly RmaLine[], editLine: EditLine): boolean {
  const index = lines.findIndex(({ DesiredDeliveryDate: day }) => runValidators(day, DESIRED_DATE).length > 0);
  const line = lines[index];
  if (!line) return false;
  const values = { line: index + 1, part: line.PartId, day: dateNoTime(line.DesiredDeliveryDate) };
  CustomModal({
    title: t('NewRma.Alerts.OrderFailedTitle'),
    content: t('NewRma.Alerts.DayHasPassed', values),
    buttons: [{ text: t('Commons.Close') }, { text: t('RmaLines.EditLine'), onPress: () => editLine(line), ...FILLED }],
  });
  return true;
}

/**
 * Orders the RMA in the form, then shows the list of the user's RMAs. If that is not possible, the user reads why, and
 * the form and the list of lines keep everything.
 */
export const orderRma =
  (navigation: Navigation, editLine: EditLine): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { rmaLines, keptAs } = sliceOf(getState(), newRmaSlice);
    if (ordered.has(keptAs) || sayWhichDayHasPassed(rmaLines, editLine)) return;
    const { baseRequestId } = paramsOf<'NewRma' | 'NewRmaLinesView'>(navigation);
    // The order deletes the kept copy of the form. A last change must be written before that, not after it.
    closeForm(keptAs);
    ordered.add(keptAs);
    const order = counted(async () => {
      try {
        await dispatch(createRma({ baseRequestId }));
      } catch (error) {
        ordered.delete(keptAs);
        sayWhatWentWrong(error);
      }
    });
    await dispatch(order);
    if (!ordered.has(keptAs)) return;
    // If the user has left the form meanwhile, they stay where they are, and see there what they have ordered.
    if (sliceOf(getState(), newRmaSlice).rmaLines === rmaLines) {
      navigateBackToRmaSearch(navigation);
      dispatch(newRmaSlice.actions.save());
    } else tellOfServerChange();
  };
