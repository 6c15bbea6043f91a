import { View } from 'react-native';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { Text } from '../../../../components/Text';
import { useTheme } from '../../../../components/theme';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { dtFormatForSA } from '../core/dates';
import { type Board, BoardCard } from './BoardCard';
import type { CpriFaultRow } from './records';
import { getCpriDetailsStyles } from './styles';

/** A transport cable has no radio at its other end, so these ports are shown alone. */
const isSingle = (port: unknown) => /^(TN_|IDL_)/.test(String(port ?? ''));

const boardAt = (end: 1 | 2, row: CpriFaultRow): Board => ({
  code: row[`board${end}`],
  mo: row[`board${end}MO`],
  port: row[`board${end}Port`],
  measured: [
    ['TXdBm', row[`tXdBm${end}`]],
    ['RXdBm', row[`rXdBm${end}`]],
    ['BER', row[`beR${end}`]],
    ['TEMP', row[`temP${end}`]],
    ['WL', row[`wL${end}`]],
  ],
});

function boardsOf(row: CpriFaultRow): readonly Board[] {
  const first = boardAt(1, row);
  if (!isSingle(first.port)) return [first, boardAt(2, row)];
  const modes = [
    ['AdmOpMode', row.admOpMode],
    ['OperOpMode', row.operationalSpeed],
  ] as const;
  return [{ ...first, measured: [...first.measured, ...modes] }];
}

/** One cable of the node: where it is, what its ends measure, what is wrong, and what to do about it. */
export default function CpriDetailsView({ navigation }: ScreenProps) {
  const styles = getCpriDetailsStyles(useTheme());
  const { cpriRow: row, site } = paramsOf<'CpriDetails'>(navigation);
  const boards = boardsOf(row);
  const sections = [
    ['IssueDetail', row.issueDetails],
    ['AlarmContext', row.alarmContext],
    ['AlarmContextDetails', row.alarmContextDetails],
    ['RecActions', row.recommendedActions],
  ] as const;
  return (
    <VantorStyledContent contentContainerStyle={styles.page}>
      <Text style={styles.site}>{`Site ${site}`}</Text>
      <Text style={styles.fact}>{`Impacted Cell: ${row.cellImpact ?? ''}`}</Text>
      <Text style={styles.fact}>{dtFormatForSA(row.auditDate)}</Text>
      <Text style={styles.fact}>{`Ri Link: ${row.riLink ?? ''}`}</Text>
      <View style={styles.boards}>
        {boards.map((board, index) => (
          <BoardCard key={String(board.port)} board={board} suffix={boards.length === 1 ? '' : String(index + 1)} />
        ))}
      </View>
      {sections.map(([name, text]) => (
        <View key={name}>
          <Text role="heading" style={styles.sectionTitle}>
            {t(`CpriView.${name}`)}
          </Text>
          <Text selectable style={styles.sectionText}>
            {text}
          </Text>
        </View>
      ))}
    </VantorStyledContent>
  );
}
