import { useEffect, useMemo, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../../base/hooks';
import type { Navigation } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { useKept } from '../core/unfinished/useKept';
import { loadDefaultCustomerPlace } from './places';
import { loadBaseRequest } from './resubmit';
import { newRmaSlice, type UnfinishedRma } from './slice';
import { formOf, isEntered, offerUnfinished } from './unfinished';

const { CLEAR_STATE } = newRmaSlice.actions;

const contentNow = (): AppThunk<UnfinishedRma> => (_dispatch, getState) => {
  const { inputs, rmaLines } = sliceOf(getState(), newRmaSlice);
  return { inputs, rmaLines };
};

/** Fills the form for its user, and keeps from then on what they make of it, until it is ordered. */
export function useFilledForm(navigation: Navigation): void {
  const dispatch = useAppDispatch();
  // Choices made on other screens must not fill the form anew.
  const [opening] = useState(navigation);
  const { baseRequestId, baseRequestObject } = opening.state.params;
  const [filled, setFilled] = useState<UnfinishedRma>();

  useEffect(() => {
    let isOpen = true;
    const stillOpen = () => isOpen;
    const fill = async () => {
      await dispatch(
        baseRequestId && baseRequestObject
          ? loadBaseRequest(baseRequestId, baseRequestObject, stillOpen)
          : loadDefaultCustomerPlace(stillOpen),
      );
      if (!isOpen) return;
      const content = dispatch(contentNow());
      setFilled(content);
      await dispatch(offerUnfinished({ navigation: opening, isOpen: stillOpen, filled: content }, baseRequestId));
    };
    dispatch(CLEAR_STATE());
    void fill();
    return () => {
      isOpen = false;
      dispatch(CLEAR_STATE());
    };
  }, [dispatch, opening, baseRequestId, baseRequestObject]);

  const { inputs, rmaLines } = useSlice(newRmaSlice);
  const content = useMemo(() => ({ inputs, rmaLines }), [inputs, rmaLines]);
  useKept(filled && isEntered(content, filled) ? formOf(content, baseRequestId) : undefined, content);
}
