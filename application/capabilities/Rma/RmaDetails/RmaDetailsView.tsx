import { useCallback, useState } from 'react';
import { useSlice } from '../../../../base/hooks';
import { type Navigation, paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { useEachShowing } from '../../../../base/useEachShowing';
import { joinWithoutUselessSeparators } from '../../../../base/utils/stringUtils';
import { DataWarehouseUnavailableError } from '../../../../components/DataWarehouseUnavailableError';
import { LoadingOverlay } from '../../../../components/LoadingOverlay';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { useServerChanges } from '../../../data/serverChanges';
import { useOpening } from '../../../frame/slices/useOpening';
import { ShipOnlyNotice } from '../core/ShipOnlyNotice';
import { rmaLinesSlice } from '../RmaLines/slice';
import { getRmaDetails } from './actions';
import { DetailsFooter } from './DetailsFooter';
import { DetailsRows } from './DetailsRows';
import { rmaDetailsSlice, types } from './slice';

interface Shown {
  readonly requestId: string;
  readonly correlationId?: string;
}

/** The RMA to show. If a screen leads back here with another number, the correlation id is still that of the first. */
function useShownRma(navigation: Navigation): Shown {
  const given = paramsOf<'DetailsRma'>(navigation);
  const [first] = useState(given);
  const isLeftOver = given.requestId !== first.requestId && given.correlationId === first.correlationId;
  return { requestId: given.requestId, correlationId: isLeftOver ? undefined : (given.correlationId ?? undefined) };
}

function ShownRma({ navigation, requestId, correlationId }: ScreenProps & Shown) {
  const dispatch = useOpening(rmaDetailsSlice, types.RESET_STATE);
  useOpening(rmaLinesSlice, rmaLinesSlice.actions.RESET_STATE);
  const { Data, errors, loading } = useSlice(rmaDetailsSlice);
  const { RmaLines } = useSlice(rmaLinesSlice);
  const load = useCallback(
    () => dispatch(getRmaDetails(requestId, correlationId)),
    [dispatch, requestId, correlationId],
  );
  useEachShowing(navigation, load);
  useServerChanges(load);
  const isBusy = loading > 0;
  const isRead = Boolean(Data.Number.value);

  if (errors.length > 0) {
    return (
      <>
        <VantorStyledContent contentContainerStyle={{ flexGrow: 1, justifyContent: 'center' }}>
          <DataWarehouseUnavailableError customWarning={joinWithoutUselessSeparators(errors, '\n')} loading={loading} />
        </VantorStyledContent>
        <VantorStyledFooter>
          <VantorFooterButton primary text={t('Commons.Back')} disabled={isBusy} action={() => navigation.goBack()} />
        </VantorStyledFooter>
      </>
    );
  }
  return (
    <>
      <VantorStyledContent>
        <ShipOnlyNotice lines={RmaLines} />
        {isRead && <DetailsRows details={Data} />}
      </VantorStyledContent>
      {isRead && <DetailsFooter details={Data} isBusy={isBusy} navigation={navigation} dispatch={dispatch} />}
      <LoadingOverlay loading={loading} />
    </>
  );
}

export default function RmaDetailsView({ navigation }: ScreenProps) {
  const rma = useShownRma(navigation);
  return <ShownRma key={rma.requestId} navigation={navigation} {...rma} />;
}
