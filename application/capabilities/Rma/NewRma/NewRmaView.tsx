import { useEffect, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../../base/hooks';
import type { ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { LoadingOverlay } from '../../../../components/LoadingOverlay';
import { askUser } from '../../../../components/ModalWindow/askUser';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { RMA_EVENT_CATEGORY } from '../core/rmaConstants';
import { HeaderForm } from './HeaderForm';
import { navigateToLinesView } from './lines';
import { confirmOversized, orderRma } from './order';
import { loadDefaultCustomerPlace } from './places';
import { loadBaseRequest } from './resubmit';
import { newRmaSlice } from './slice';
import { offerUnfinished } from './unfinished';
import { useKeeping } from './useKeeping';

const { CLEAR_STATE } = newRmaSlice.actions;

export default function NewRmaView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { inputs, rmaLines, loading } = useSlice(newRmaSlice);

  // Choices made on other screens must not fill the form anew.
  const [opening] = useState(navigation);
  const { baseRequestId, baseRequestObject } = opening.state.params;

  useEffect(() => {
    let isOpen = true;
    const stillOpen = () => isOpen;
    dispatch(CLEAR_STATE());
    if (baseRequestId && baseRequestObject) {
      void dispatch(loadBaseRequest(baseRequestId, baseRequestObject, stillOpen));
    } else {
      void dispatch(loadDefaultCustomerPlace(stillOpen)).then(() => dispatch(offerUnfinished(opening, stillOpen)));
    }
    return () => {
      isOpen = false;
      dispatch(CLEAR_STATE());
    };
  }, [dispatch, opening, baseRequestId, baseRequestObject]);

  const isBusy = loading > 0;
  useKeeping(!baseRequestId && !isBusy);
  const canAddLines = inputs.placeId.isValid && (!inputs.poRequired.value || inputs.po.isValid);
  const clear = () => {
    const onYes = () => dispatch(CLEAR_STATE());
    if (rmaLines.length === 0) onYes();
    else askUser({ title: 'NewRma.Alerts.PlaceIdChangeTitle', content: 'NewRma.Alerts.PlaceIdChangeText', onYes });
  };
  return (
    <>
      <VantorStyledContent>
        <HeaderForm navigation={navigation} inputs={inputs} />
      </VantorStyledContent>
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          row={0}
          text={t('NewRma.OrderRMA')}
          disabled={rmaLines.length === 0 || isBusy}
          trackingCategory={RMA_EVENT_CATEGORY}
          action={() => confirmOversized(rmaLines, () => dispatch(orderRma(navigation)))}
        />
        <VantorFooterButton
          primary
          row={0}
          text={t('NewRma.RmaLines')}
          disabled={!canAddLines || isBusy}
          action={() => dispatch(navigateToLinesView(navigation))}
        />
        <VantorFooterButton row={1} text={t('Commons.Clear')} disabled={isBusy} action={clear} />
      </VantorStyledFooter>
      <LoadingOverlay loading={loading} />
    </>
  );
}
