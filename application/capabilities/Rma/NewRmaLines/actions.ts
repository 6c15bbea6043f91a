import type { UnknownAction } from '@reduxjs/toolkit';
import { type Navigation, paramsOf } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { MAX_PART_QUANTITY_IN_SINGLE_REQUEST } from '../core/rmaConstants';
import { backFromLinesView } from '../NewRma/lines';
import { orderRma } from '../NewRma/order';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import { newRmaLinesSlice, types } from './slice';

type Lines = readonly RmaLine[];

const quantityOf = ({ Quantity }: RmaLine) => Number.parseInt(Quantity, 10) || 0;
const totalOf = (lines: Lines) => lines.reduce((total, line) => total + quantityOf(line), 0);

export const renderLines = (rmaLines: Lines = []) => types.RENDER_LINES({ rmaLines, totalQuantity: totalOf(rmaLines) });

/** Changes the lines in this list and in the form of the RMA, from which the order is made. */
const changeLines =
  (
    navigation: Navigation,
    edit: (lines: Lines) => Lines,
    actionFor: (RmaLines: Lines, totalQuantity: number) => UnknownAction,
  ): AppThunk =>
  (dispatch, getState) => {
    const lines = edit(sliceOf(getState(), newRmaLinesSlice).RmaLines);
    dispatch(actionFor(lines, totalOf(lines)));
    const { newLinesStateUpdateFunc: tellForm = backFromLinesView } = paramsOf<'NewRmaLinesView'>(navigation);
    dispatch(tellForm(lines));
  };

export const deleteLine = (item: RmaLine, navigation: Navigation) =>
  changeLines(
    navigation,
    (lines) => lines.filter(({ Id }) => Id !== item.Id),
    (_, totalQuantity) => types.LINE_DELETE({ item, totalQuantity }),
  );

const onAddNewRmaLineAction = (navigation: Navigation) => (rmaLine: RmaLine) =>
  changeLines(
    navigation,
    (lines) => [...lines, rmaLine],
    (_, totalQuantity) => types.ADD_RMA_LINE({ rmaLine, totalQuantity }),
  );

const onEditRmaLineAction = (navigation: Navigation) => (edited: RmaLine) =>
  changeLines(
    navigation,
    // A new id makes it a new row. The old one would still show its side buttons.
    (lines) => lines.map((line) => (line.Id === edited.Id ? { ...edited, Id: Date.now() } : line)),
    (RmaLines, totalQuantity) => types.EDIT_RMA_LINE({ RmaLines, totalQuantity }),
  );

/** Opens the form for a new line or for this one, and tells it how many parts the line may have. */
export const openLineForm =
  (navigation: Navigation, item?: RmaLine): AppThunk =>
  (_dispatch, getState) => {
    const left = MAX_PART_QUANTITY_IN_SINGLE_REQUEST - sliceOf(getState(), newRmaLinesSlice).totalQuantity;
    navigation.navigate(
      'NewRmaLine',
      item
        ? { onEditRmaLineAction: onEditRmaLineAction(navigation), item, maxQuantity: left + quantityOf(item) }
        : { onAddNewRmaLineAction: onAddNewRmaLineAction(navigation), maxQuantity: left },
    );
  };

export const orderLines =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(types.SET_BUSSY({ isBussy: true }));
    await dispatch(orderRma(navigation, (line) => dispatch(openLineForm(navigation, line))));
    dispatch(types.SET_BUSSY({ isBussy: false }));
  };
