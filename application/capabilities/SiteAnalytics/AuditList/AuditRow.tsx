import { memo } from 'react';
import { View } from 'react-native';
import { t } from '../../../../base/texts';
import { Text } from '../../../../components/Text';
import { Fonts, themedStyles, useTheme } from '../../../../components/theme';
import { VantorCheckbox } from '../../../../components/VantorCheckbox';
import type { NodeAudit, Told } from '../core/records';

const getAuditRowStyles = themedStyles((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10, paddingRight: 16 },
  disabled: { opacity: 0.5 },
  check: { width: 52, alignSelf: 'stretch' },
  lines: { flex: 1 },
  line: { fontFamily: Fonts.Ondrea, fontSize: 15, lineHeight: 21, color: colors.text },
  value: { fontFamily: Fonts.OndreaBold },
}));

const text = (name: string) => t(`SiteAnalytics.JobsComparation.List.${name}`);

interface AuditRowProps {
  readonly audit: NodeAudit;
  readonly node: string;
  readonly customerName?: Told;
  readonly isChosen: boolean;
  /** The service cannot be asked about this audit, or enough others are chosen. */
  readonly isDisabled: boolean;
  readonly onChoose: (auditDate: string) => void;
}

export const AuditRow = memo(({ audit, node, customerName, isChosen, isDisabled, onChoose }: AuditRowProps) => {
  const theme = useTheme();
  const styles = getAuditRowStyles(theme);
  const { jobId, auditDate, note } = audit;
  const title = `${jobId || '-'}  ${(auditDate ?? '').replace('Completed', '').trim()}`;
  const lines = [
    [text('JobId'), title],
    [text('CustomerName'), customerName],
    [text('ENode'), node],
    [text('JobStatus'), `Completed (${note ? 'sub' : 'full'} set)`],
  ] as const;
  return (
    <View aria-disabled={isDisabled} style={[styles.row, isDisabled && styles.disabled]}>
      <VantorCheckbox
        theme={theme}
        checked={isChosen}
        disabled={isDisabled}
        contentDescription={title}
        areaStyle={styles.check}
        onPress={() => auditDate && onChoose(auditDate)}
      />
      <View style={styles.lines}>
        {lines.map(([label, value]) => (
          <Text key={label} style={styles.line}>
            {`${label}:  `}
            <Text style={styles.value}>{value}</Text>
          </Text>
        ))}
        {Boolean(note) && <Text style={styles.line}>{text('Note')}</Text>}
      </View>
    </View>
  );
});
