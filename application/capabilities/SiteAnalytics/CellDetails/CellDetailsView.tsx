import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { VantorLabelElementHorizontal } from '../../../../components/VantorLabelElementHorizontal';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';

/** A line's text. If the cell's field has another name, that follows. */
type Line = string | readonly [text: string, field: string];

const LTE_END: readonly Line[] = ['sectorPower', 'txPowerMaxTRM', 'antennasRX', 'antennasTX', 'sectorShape'];
const LTE: readonly Line[] = ['cid', ['phyCid', 'phyCID'], 'tac', 'cellRange', ['alig', 'ailg'], 'dlOnly'];

const LINES: Readonly<Record<string, readonly Line[]>> = {
  NRCellDU: [
    ...['band', 'nrcid', 'cid', ['phyCid', 'phyCID'] as const, ['nrTAC', 'tac'] as const, 'cellRange'],
    ...['ailgPdcch', 'ailgPrb', 'arfcndl', 'arfcnul', 'bwdl', 'bwul', 'sectorPower'],
  ],
  EUtranCellFDD: [...LTE, 'arfcndl', 'arfcnul', 'bwdl', 'bwul', ...LTE_END],
  // In a TDD cell both directions use the same carrier.
  EUtranCellTDD: [...LTE, ['arfcn', 'arfcndl'], ['bw', 'bwdl'], ...LTE_END],
};

/** The parameters of one cell. */
export default function CellDetailsView({ navigation }: ScreenProps) {
  const { item } = paramsOf<'cellPLMNStatusDetails' | 'cellPLMNStatusDetailsLTE'>(navigation);
  return (
    <VantorStyledContent>
      {(LINES[item.cellType ?? ''] ?? []).map((line) => {
        const [text, field] = typeof line === 'string' ? [line, line] : line;
        const label = t(`SiteAnalytics.CellPLMNStatusDetails.${text}`);
        return <VantorLabelElementHorizontal key={text} item={{ label, value: item[field]?.toString() }} />;
      })}
    </VantorStyledContent>
  );
}
