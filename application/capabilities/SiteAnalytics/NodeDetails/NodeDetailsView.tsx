import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSlice } from '../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { LoadingOverlay } from '../../../../components/LoadingOverlay';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorHeaderLabel } from '../../../../components/VantorHeaderLabel';
import { VantorLabelElement } from '../../../../components/VantorLabelElement';
import { VantorNoDataInformation } from '../../../../components/VantorNoDataInformation';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { useLoad, useOpening } from '../../../frame/slices/useOpening';
import { dtFormatForSA } from '../core/dates';
import { type NodeReport, nodeReports } from '../core/nodeReports';
import type { NodeAudit } from '../core/records';
import { reportAudit } from '../core/reportParams';
import { softwareOf } from '../core/softwareOf';
import { Unavailable } from '../core/Unavailable';
import { useSteadyNavigation } from '../core/useSteadyNavigation';
import { getENodeBDetails } from './actions';
import { NodeFooter } from './NodeFooter';
import { targetOf } from './params';
import { ReportRow } from './ReportRow';
import { nodeDetailsSlice } from './slice';

const text = (name: string) => t(`SiteAnalytics.ENodeBDetails.${name}`);
const auditText = ({ jobId, auditDate, note }: NodeAudit) =>
  `${jobId || '-'} ${auditDate ?? ''} (${note ? 'sub set' : 'full set'})`;

const layout = StyleSheet.create({ audit: { flexDirection: 'row', paddingHorizontal: 10 }, facts: { marginTop: 20 } });

export default function NodeDetailsView({ navigation }: ScreenProps) {
  const { enodeB, customerId, customerName, auditDate } = targetOf(navigation);
  // Each way back to this screen passes a new item. The node is then loaded again, since it may have been tested.
  const { item } = paramsOf<'ENodeBDetails'>(navigation);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another item is another opening.
  const target = useMemo(
    () => ({ enodeB, customerId, customerName, auditDate }),
    [item, enodeB, customerId, customerName, auditDate],
  );
  const subject = JSON.stringify([customerId, enodeB, auditDate]);
  const dispatch = useOpening(nodeDetailsSlice, nodeDetailsSlice.actions.CLEAR_DATA, subject);
  const { node, vswrOrReturnLoss, hasFailed, loading } = useSlice(nodeDetailsSlice);
  const steady = useSteadyNavigation(navigation);
  const load = useCallback(() => void dispatch(getENodeBDetails(steady, target)), [dispatch, steady, target]);
  useLoad(load);

  const { latest, audit, chosen } = node ?? {};
  const results = chosen === undefined ? latest : chosen;
  const shownDate = audit?.auditDate;
  const openReport = useCallback(
    ({ apiKey, label, mainViewRoute }: NodeReport) => {
      if (!shownDate || !results) return;
      navigation.navigate(mainViewRoute, {
        label,
        eNodeBName: enodeB,
        customerId,
        audits: [reportAudit(shownDate, results, apiKey)],
        isNewest: !auditDate,
      });
    },
    [navigation, enodeB, customerId, auditDate, shownDate, results],
  );
  const openAudits = () => navigation.navigate('JobsList', { sourceId: customerId, eNodeB: enodeB, customerName });

  if (hasFailed && !node) return <Unavailable loading={loading} onRefresh={load} />;
  return (
    <>
      <VantorStyledContent>
        <VantorHeaderLabel item={{ label: text('Name'), value: enodeB }} />
        {audit?.note !== undefined && (
          <View style={layout.audit}>
            <VantorFooterButton text={auditText(audit)} action={openAudits} />
          </View>
        )}
        {results &&
          nodeReports(vswrOrReturnLoss).map((report) => (
            <ReportRow
              key={report.apiKey}
              report={report}
              status={results[report.apiKey]}
              hasAudit={Boolean(shownDate)}
              onPress={openReport}
            />
          ))}
        {latest && results && (
          <View style={layout.facts}>
            <VantorLabelElement item={{ label: text('SwVersion'), value: softwareOf(latest) }} />
            <VantorLabelElement item={{ label: text('LastAudit'), value: dtFormatForSA(latest.lastAudit) }} />
            <VantorLabelElement item={{ label: text('Status'), value: latest.jobStatus }} />
          </View>
        )}
        {results === null && <VantorNoDataInformation customWarning={text('noReportGeneratedYet')} />}
      </VantorStyledContent>
      {latest && results && (
        <NodeFooter
          navigation={navigation}
          dispatch={dispatch}
          target={target}
          audit={audit}
          hasDiagram={results.cpri !== 'N/A'}
          isLoading={loading > 0}
          onRefresh={load}
        />
      )}
      <LoadingOverlay loading={loading} />
    </>
  );
}
