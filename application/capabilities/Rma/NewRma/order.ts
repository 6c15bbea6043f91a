import { type Navigation, paramsOf, type RouteEntry, routeTo } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { CustomModal, FILLED } from '../../../../components/ModalWindow';
import { runValidators } from '../../../../components/Validators';
import { menuSubsectionParamsForReset, navigationReset } from '../../../frame/actions/CommonActions';
import { dateNoTime } from '../../../frame/dates/DateTimeFormatter';
import { closeForm } from '../core/unfinished/forms';
import { createRma } from '../createRma/createRma';
import { AddressIsGone } from '../createRma/lookups';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import { DESIRED_DATE } from '../NewRmaLine/validation';
import { counted, logger } from './actions';
import { newRmaSlice } from './slice';
import { formOf } from './unfinished';

const NEEDS_A_HAND = ['oversized', 'supersized'];

/** Orders at once, or after a word on where such large parts cannot be delivered. */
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

/** Closes all screens but this one, with the menu below it from which the user came. */
function backTo(navigation: Navigation, route: RouteEntry): void {
  const menu = menuSubsectionParamsForReset();
  const routes = [routeTo('Main'), ...(menu ? [routeTo('MenuSubsection', menu)] : []), route];
  navigationReset(routes.length - 1, navigation, ...routes);
}

/** To the user's RMAs. */
export function navigateBackToRmaSearch(navigation: Navigation): void {
  const menuSubsectionParams = menuSubsectionParamsForReset();
  backTo(navigation, routeTo('RmaSearch', menuSubsectionParams && { menuSubsectionParams }));
}

/** To a form that holds these lines and nothing else. */
export const navigateBackToRma = (navigation: Navigation, rmaLines: readonly RmaLine[]): void =>
  backTo(navigation, routeTo('NewRma', { rmaLines }));

function sayWhatWentWrong(error: unknown): void {
  logger.error(error);
  CustomModal({
    title: t('NewRma.Alerts.OrderFailedTitle'),
    content: t(error instanceof AddressIsGone ? 'NewRma.Alerts.AddressIsGone' : 'NewRma.Alerts.OrderFailedText'),
  });
}

type EditLine = (line: RmaLine) => unknown;

/** A wished day may have passed since its line was made. The user reads which line it is, and can go there. */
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
 * Orders what the form and its list of lines hold and shows it among the user's RMAs. Answers whether that was
 * possible; if not, the user knows why, and both keep everything.
 */
export const orderRma =
  (navigation: Navigation, editLine: EditLine): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { inputs, rmaLines, loading } = sliceOf(getState(), newRmaSlice);
    if (loading > 0 || sayWhichDayHasPassed(rmaLines, editLine)) return false;
    const { baseRequestId } = paramsOf<'NewRma' | 'NewRmaLinesView'>(navigation);
    // The order takes away what was kept of the form, so nothing may be written after it.
    closeForm(formOf({ inputs, rmaLines }, baseRequestId));
    let isOrdered = false;
    const order = counted(async () => {
      try {
        await dispatch(createRma({ baseRequestId }));
        isOrdered = true;
      } catch (error) {
        sayWhatWentWrong(error);
      }
    });
    await dispatch(order);
    if (!isOrdered) return false;
    // Who has left the form meanwhile stays where they are.
    if (sliceOf(getState(), newRmaSlice).rmaLines === rmaLines) {
      navigateBackToRmaSearch(navigation);
      dispatch(newRmaSlice.actions.save());
    }
    return true;
  };
