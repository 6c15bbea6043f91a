import { useAppDispatch, useSlice } from '../../../../base/hooks';
import type { ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { LoadingOverlay } from '../../../../components/LoadingOverlay';
import { askUser } from '../../../../components/ModalWindow/askUser';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { RMA_EVENT_CATEGORY } from '../core/rmaConstants';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import { openLineForm, renderLines } from '../NewRmaLines/actions';
import { HeaderForm } from './HeaderForm';
import { navigateToLinesView } from './lines';
import { confirmOversized, orderRma } from './order';
import { newRmaSlice } from './slice';
import { clearRma, isEntered } from './unfinished';
import { useFilledForm } from './useFilledForm';

export default function NewRmaView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const state = useSlice(newRmaSlice);
  const { inputs, rmaLines, loading } = state;
  useFilledForm(navigation);

  const isBusy = loading > 0;
  const canAddLines = inputs.placeId.isValid && (!inputs.poRequired.value || inputs.po.isValid);
  const editLine = (line: RmaLine) => {
    dispatch(renderLines(rmaLines));
    dispatch(openLineForm(navigation, line));
  };
  const clear = () => {
    const onYes = () => dispatch(clearRma());
    if (rmaLines.length > 0 || isEntered(state)) {
      askUser({ title: 'Commons.Warning', content: 'UnfinishedForm.ClearText', onYes });
    } else onYes();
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
          action={() => confirmOversized(rmaLines, () => dispatch(orderRma(navigation, editLine)))}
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
