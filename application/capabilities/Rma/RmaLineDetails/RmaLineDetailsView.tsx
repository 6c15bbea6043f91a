import { useCallback } from 'react';
import { useSlice } from '../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { LoadingOverlay } from '../../../../components/LoadingOverlay';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorNoDataInformation } from '../../../../components/VantorNoDataInformation';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { useServerChanges } from '../../../data/serverChanges';
import { useLoad, useOpening } from '../../../frame/slices/useOpening';
import { getRmaLineDetails } from './actions';
import { LineRows } from './LineRows';
import { rmaLineDetailsSlice } from './slice';

const empty = { flexGrow: 1, justifyContent: 'center' } as const;

export default function RmaLineDetailsView({ navigation }: ScreenProps) {
  const { requestLineId, editable } = paramsOf<'RmaLineView'>(navigation);
  const dispatch = useOpening(rmaLineDetailsSlice, rmaLineDetailsSlice.actions.RESET_STATE, String(requestLineId));
  const { Data, loading } = useSlice(rmaLineDetailsSlice);
  const load = useCallback(() => void dispatch(getRmaLineDetails(requestLineId)), [dispatch, requestLineId]);
  useLoad(load);
  useServerChanges(load);

  return (
    <>
      <VantorStyledContent contentContainerStyle={Data === null && empty}>
        {Data && <LineRows details={Data} />}
        {Data === null && <VantorNoDataInformation customWarning={t('Commons.NoResultWereFound')} />}
      </VantorStyledContent>
      {editable === true && Data && (
        <VantorStyledFooter>
          <VantorFooterButton
            primary
            text={t('RmaLines.EditLine')}
            action={() => navigation.navigate('RmaLineEditView', { rmaLineDetails: Data })}
          />
        </VantorStyledFooter>
      )}
      <LoadingOverlay loading={loading} />
    </>
  );
}
