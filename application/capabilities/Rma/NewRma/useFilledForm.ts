import { useEffect, useMemo, useState } from 'react';
import { useSlice } from '../../../../base/hooks';
import { type Navigation, paramsOf } from '../../../../base/navigation';
import { useOpening } from '../../../frame/slices/useOpening';
import { closeForm } from '../core/unfinished/forms';
import { useKept } from '../core/unfinished/useKept';
import { correctionsOf, nameAnother, RMA } from './formNames';
import { loadDefaultCustomerPlace } from './places';
import { loadBaseRequest } from './resubmit';
import { newRmaSlice } from './slice';
import { isEntered, offerUnfinished } from './unfinished';

const { BACK_FROM_LINES_VIEW, CLEAR_STATE, FILLED } = newRmaSlice.actions;

/** Fills the form. From then on it keeps what the user changes, until the RMA is ordered. */
export function useFilledForm(navigation: Navigation): void {
  const dispatch = useOpening(newRmaSlice, CLEAR_STATE);
  // Only the first `navigation` counts: a choice on another screen must not fill the form anew.
  const [opening] = useState(navigation);
  const { rmaLines: givenLines, baseRequestId, baseRequestObject } = paramsOf<'NewRma'>(opening);

  useEffect(() => {
    let isOpen = true;
    const fill = async () => {
      if (givenLines) dispatch(BACK_FROM_LINES_VIEW({ rmaLines: givenLines }));
      else if (baseRequestId && baseRequestObject) await dispatch(loadBaseRequest(baseRequestId, baseRequestObject));
      else await dispatch(loadDefaultCustomerPlace());
      if (!isOpen) return;
      const names = baseRequestId ? correctionsOf(baseRequestId) : RMA;
      dispatch(FILLED({ keptAs: nameAnother(names) }));
      if (!givenLines) await dispatch(offerUnfinished(names, { navigation: opening, isOpen: () => isOpen }));
    };
    void fill();
    return () => {
      isOpen = false;
    };
  }, [dispatch, opening, givenLines, baseRequestId, baseRequestObject]);

  const state = useSlice(newRmaSlice);
  const { inputs, rmaLines, keptAs } = state;
  const content = useMemo(() => ({ inputs, rmaLines }), [inputs, rmaLines]);
  useKept(keptAs, isEntered(state), content);
  // An added line is written at once: its own form is kept no longer.
  useEffect(() => {
    if (rmaLines.length > 0) closeForm(keptAs);
  }, [keptAs, rmaLines]);
}
