import { memo } from 'react';
import { t } from '../../../../base/texts';
import { Text } from '../../../../components/Text';
import { TouchableOpacityDebounce } from '../../../../components/Touchables';
import { Fonts, themedStyles, useTheme } from '../../../../components/theme';
import type { NodeReport } from '../core/nodeReports';
import { ReportStatus } from '../core/ReportStatus';
import type { Told } from '../core/records';

const getReportRowStyles = themedStyles((colors) => ({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10, paddingVertical: 10 },
  line: { borderBottomWidth: 1, borderColor: colors.border },
  label: { flex: 1, fontFamily: Fonts.Ondrea, fontSize: 16, color: colors.text },
}));

interface ReportRowProps {
  readonly report: NodeReport;
  readonly status?: Told;
  /** Whether there is an audit whose report can be opened. */
  readonly hasAudit: boolean;
  readonly onPress: (report: NodeReport) => void;
}

/** A report cannot be opened if there is nothing to read: it was not made, or it lists alarms and there are none. */
const isReadable = ({ apiKey }: NodeReport, status?: Told) =>
  status !== 'N/A' && !(apiKey === 'alarmStatus' && status === 'OK');

export const ReportRow = memo(({ report, status, hasAudit, onPress }: ReportRowProps) => {
  const styles = getReportRowStyles(useTheme());
  return (
    <TouchableOpacityDebounce
      style={[styles.row, styles.line]}
      disabled={!hasAudit || !isReadable(report, status)}
      onPress={() => onPress(report)}
    >
      <Text style={styles.label}>{t(report.label)}</Text>
      <ReportStatus value={status} />
    </TouchableOpacityDebounce>
  );
});
