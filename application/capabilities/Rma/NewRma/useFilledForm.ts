import { useEffect, useMemo, useState } from 'react';
import { useSlice } from '../../../../base/hooks';
import { type Navigation, paramsOf } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { useOpening } from '../../../frame/slices/useOpening';
import { useKept } from '../core/unfinished/useKept';
import { loadDefaultCustomerPlace } from './places';
import { loadBaseRequest } from './resubmit';
import { newRmaSlice, type UnfinishedRma } from './slice';
import { formOf, isEntered, offerUnfinished } from './unfinished';

const { BACK_FROM_LINES_VIEW, CLEAR_STATE } = newRmaSlice.actions;

const contentNow = (): AppThunk<UnfinishedRma> => (_dispatch, getState) => {
  const { inputs, rmaLines } = sliceOf(getState(), newRmaSlice);
  return { inputs, rmaLines };
};

/** Fills the form. From then on it keeps what the user changes, until the RMA is ordered. */
export function useFilledForm(navigation: Navigation): void {
  const dispatch = useOpening(newRmaSlice, CLEAR_STATE);
  // Only the first `navigation` counts: a choice on another screen must not fill the form anew.
  const [opening] = useState(navigation);
  const { rmaLines: givenLines, baseRequestId, baseRequestObject } = paramsOf<'NewRma'>(opening);
  const [filled, setFilled] = useState<UnfinishedRma>();

  useEffect(() => {
    let isOpen = true;
    const fill = async () => {
      if (givenLines) dispatch(BACK_FROM_LINES_VIEW({ rmaLines: givenLines }));
      else if (baseRequestId && baseRequestObject) await dispatch(loadBaseRequest(baseRequestId, baseRequestObject));
      else await dispatch(loadDefaultCustomerPlace());
      if (!isOpen) return;
      const content = dispatch(contentNow());
      setFilled(content);
      if (givenLines) return;
      await dispatch(offerUnfinished({ navigation: opening, isOpen: () => isOpen, filled: content }, baseRequestId));
    };
    void fill();
    return () => {
      isOpen = false;
    };
  }, [dispatch, opening, givenLines, baseRequestId, baseRequestObject]);

  const { inputs, rmaLines } = useSlice(newRmaSlice);
  const content = useMemo(() => ({ inputs, rmaLines }), [inputs, rmaLines]);
  useKept(filled && isEntered(content, filled) ? formOf(content, baseRequestId) : undefined, content);
}
