import { useCallback } from 'react';
import { View } from 'react-native';
import { useSlice } from '../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { LoadingOverlay } from '../../../../components/LoadingOverlay';
import { Text } from '../../../../components/Text';
import { TouchableOpacityDebounce } from '../../../../components/Touchables';
import { useTheme } from '../../../../components/theme';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { useLoad, useOpening } from '../../../frame/slices/useOpening';
import { momentOf } from '../core/dates';
import { useMayRetest } from '../core/nodeJobs';
import { type NodeReport, nodeReports } from '../core/nodeReports';
import { ReportStatus } from '../core/ReportStatus';
import type { DatedAudit } from '../core/records';
import { reportAudit } from '../core/reportParams';
import { softwareOf } from '../core/softwareOf';
import { Unavailable } from '../core/Unavailable';
import { nodeDetailsSlice } from '../NodeDetails/slice';
import { fetchJobsDetails, openJobs, submitReTest } from './actions';
import { auditResultsSlice } from './slice';
import { getAuditResultsStyles } from './styles';

const text = (name: string) => t(`SiteAnalytics.JobsComparation.Statuses.${name}`);

/** The phone's clock gives both date and time: near midnight its day differs from the server's. */
const headerOf = ({ jobId, auditDate }: DatedAudit) =>
  [`${text('Job')} ${jobId || '-'}`, momentOf(auditDate)?.format('YYYY-MM-DD\nHH:mm:ss Z')].join('\n');

/** Puts `middle` between two audits, or behind a single one. */
const beside = <Item,>(items: readonly Item[], middle: Item): readonly Item[] => [
  ...items.slice(0, 1),
  middle,
  ...items.slice(1),
];

/** How the reports of one audit turned out, or of two side by side. */
export default function AuditResultsView({ navigation }: ScreenProps) {
  const styles = getAuditResultsStyles(useTheme());
  const params = paramsOf<'JobsStatuses' | 'JobsComparationStatuses'>(navigation);
  const { sourceId, eNodeB, audits = [] } = params;
  const dispatch = useOpening(auditResultsSlice, auditResultsSlice.actions.clear);
  const { details, hasFailed, loading } = useSlice(auditResultsSlice);
  const canRetest = useMayRetest(sourceId, eNodeB);
  const { vswrOrReturnLoss } = useSlice(nodeDetailsSlice);
  const load = useCallback(() => void dispatch(fetchJobsDetails(params)), [dispatch, params]);
  useLoad(load);

  const openReport = ({ apiKey, label, mainViewRoute }: NodeReport) => {
    navigation.navigate(mainViewRoute, {
      label,
      eNodeBName: eNodeB,
      customerId: sourceId,
      audits: audits.map(({ auditDate }, index) => reportAudit(auditDate, details?.[index] ?? {}, apiKey)),
    });
  };

  if (hasFailed && !details) return <Unavailable loading={loading} onRefresh={load} />;
  const isPair = details?.length === 2;
  return (
    <>
      <VantorStyledContent>
        {details && (
          <>
            <Text style={styles.name}>
              {`${text('Name')}:  `}
              <Text style={styles.bold}>{eNodeB}</Text>
            </Text>
            {isPair && (
              <View style={styles.row}>
                {beside(audits.map(headerOf), '').map((header, index) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: the columns keep their places.
                  <View key={index} style={styles.cell}>
                    <Text style={styles.text}>{header}</Text>
                  </View>
                ))}
              </View>
            )}
            {nodeReports(vswrOrReturnLoss).map((report) => (
              <TouchableOpacityDebounce key={report.apiKey} style={styles.row} onPress={() => openReport(report)}>
                <View style={styles.cell}>
                  <ReportStatus value={details[0]?.[report.apiKey]} />
                </View>
                <View style={styles.cell}>
                  <Text style={styles.text}>{t(report.label)}</Text>
                </View>
                {isPair && (
                  <View style={styles.cell}>
                    <ReportStatus value={details[1]?.[report.apiKey]} />
                  </View>
                )}
              </TouchableOpacityDebounce>
            ))}
            <View style={styles.row}>
              {beside(details.map(softwareOf), t('SiteAnalytics.ENodeBDetails.SwVersion')).map((value, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the columns keep their places.
                <View key={index} style={styles.cell}>
                  <Text style={styles.text}>{value}</Text>
                </View>
              ))}
            </View>
          </>
        )}
      </VantorStyledContent>
      {details && (
        <VantorStyledFooter>
          {isPair && (
            <VantorFooterButton
              primary
              text={t('SiteAnalytics.ENodeBDetails.SubmitReTest')}
              disabled={loading > 0 || !canRetest}
              action={() => void dispatch(submitReTest(navigation, params))}
            />
          )}
          <VantorFooterButton
            primary
            text={text('More')}
            disabled={loading > 0}
            action={() =>
              void dispatch(openJobs(navigation, isPair ? 'JobsComparationDetails' : 'JobsListDetails', params))
            }
          />
        </VantorStyledFooter>
      )}
      <LoadingOverlay loading={loading} infoText={t('Commons.LoadingData')} />
    </>
  );
}
