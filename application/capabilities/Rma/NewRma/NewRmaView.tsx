import { useEffect, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../../base/hooks';
import type { ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { LoadingOverlay } from '../../../../components/LoadingOverlay';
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

const { CLEAR_STATE } = newRmaSlice.actions;

export default function NewRmaView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { inputs, rmaLines, loading } = useSlice(newRmaSlice);

  // Choices made on other screens must not fill the form anew.
  const [{ baseRequestId, baseRequestObject }] = useState(navigation.state.params);

  useEffect(() => {
    let isOpen = true;
    const stillOpen = () => isOpen;
    dispatch(CLEAR_STATE());
    void dispatch(
      baseRequestId && baseRequestObject
        ? loadBaseRequest(baseRequestId, baseRequestObject, stillOpen)
        : loadDefaultCustomerPlace(stillOpen),
    );
    return () => {
      isOpen = false;
      dispatch(CLEAR_STATE());
    };
  }, [dispatch, baseRequestId, baseRequestObject]);

  const isBusy = loading > 0;
  const canAddLines = inputs.placeId.isValid && (!inputs.poRequired.value || inputs.po.isValid);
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
        <VantorFooterButton
          row={1}
          text={t('Commons.Clear')}
          disabled={isBusy}
          action={() => dispatch(CLEAR_STATE())}
        />
      </VantorStyledFooter>
      <LoadingOverlay loading={loading} />
    </>
  );
}
