import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { LoadingOverlay } from '../../../../components/LoadingOverlay';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { useOpening } from '../../../frame/slices/useOpening';
import { LinesList } from '../core/LinesList';
import { getFsmUserAsync } from '../core/RmaManager';
import { RMA_EVENT_CATEGORY } from '../core/rmaConstants';
import { confirmOversized } from '../NewRma/order';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import { deleteLine, openLineForm, orderLines, renderLines } from './actions';
import { COLUMNS, rowOf } from './rows';
import { newRmaLinesSlice, types } from './slice';

const keyOf = ({ Id }: RmaLine) => String(Id);

export default function NewRmaLinesView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  useOpening(newRmaLinesSlice, types.SAVE);
  const { RmaLines, isBussy } = useSlice(newRmaLinesSlice);
  const [{ rmaLines }] = useState(() => paramsOf<'NewRmaLinesView'>(navigation));
  const [region, setRegion] = useState<string>();

  // Runs before the list is drawn.
  useLayoutEffect(() => {
    dispatch(renderLines(rmaLines));
  }, [dispatch, rmaLines]);
  useEffect(() => {
    void getFsmUserAsync().then((user) => setRegion(user.region));
  }, []);

  const list = useRef<FlashListRef<RmaLine>>(null);
  const shown = useRef(rmaLines?.length ?? 0);
  useEffect(() => {
    // A user who has added a line wants to see it.
    if (RmaLines.length > shown.current) void list.current?.scrollToEnd({ animated: false });
    shown.current = RmaLines.length;
  }, [RmaLines]);

  const rows = useMemo(() => RmaLines.map((line) => rowOf(line, region)), [RmaLines, region]);
  return (
    <>
      <LinesList
        innerListRef={list}
        data={rows}
        keyExtractor={keyOf}
        columns={COLUMNS}
        editAction={(line) => dispatch(openLineForm(navigation, line))}
        deleteAction={(line) => dispatch(deleteLine(line, navigation))}
      />
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          text={t('NewRma.AuthorizeLines')}
          disabled={isBussy}
          action={() => dispatch(openLineForm(navigation))}
        />
        <VantorFooterButton
          primary
          text={t('NewRma.OrderRMA')}
          disabled={RmaLines.length === 0 || isBussy}
          trackingCategory={RMA_EVENT_CATEGORY}
          action={() => confirmOversized(RmaLines, () => dispatch(orderLines(navigation)))}
        />
      </VantorStyledFooter>
      <LoadingOverlay loading={isBussy} />
    </>
  );
}
