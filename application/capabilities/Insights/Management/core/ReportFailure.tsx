import { StyleSheet } from 'react-native';
import { t } from '../../../../../base/texts';
import { joinWithoutUselessSeparators } from '../../../../../base/utils/stringUtils';
import { DataWarehouseUnavailableError } from '../../../../../components/DataWarehouseUnavailableError';
import { VantorFooterButton } from '../../../../../components/VantorFooterButton';
import { VantorStyledContainer } from '../../../../../components/VantorStyledContainer';
import { VantorStyledFooter } from '../../../../../components/VantorStyledFooter';
import { useNewSession } from '../../../../frame/session/useNewSession';
import { INSIGHTS_EVENT_CATEGORY } from './managementCockpitConstants';

interface ReportFailureProps {
  readonly errors: readonly string[];
  readonly loading: boolean;
  readonly onRefresh: () => unknown;
}

/** Replaces a screen whose data could not be loaded. It says why, and offers another try. */
export function ReportFailure({ errors, loading, onRefresh }: ReportFailureProps) {
  useNewSession(onRefresh);
  return (
    <>
      <VantorStyledContainer style={layout.notice}>
        <DataWarehouseUnavailableError customWarning={joinWithoutUselessSeparators(errors, '\n')} loading={loading} />
      </VantorStyledContainer>
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          text={t('Commons.Refresh')}
          disabled={loading}
          trackingCategory={INSIGHTS_EVENT_CATEGORY}
          action={onRefresh}
        />
      </VantorStyledFooter>
    </>
  );
}

const layout = StyleSheet.create({ notice: { padding: 0, justifyContent: 'center' } });
