import type { CellRow } from '../../CellDetails/records';
import { reportView } from '../frame/reportView';
import { reportSlices } from '../slices';
import type { Column } from '../table/columns';
import { cellColumns, type TrafficRow, trafficColumns } from './cellColumns';

type Row = CellRow | TrafficRow;

const CELLS = { key: 'cell', text: 'Cell Status' };
const LTE = { key: 'lte', text: 'LTE Cell Traffic' };
const NR = { key: 'nr', text: 'NR Cell Traffic' };

const SERVICES = { lte: 'cellltetraffic', nr: 'cellnrtraffic' } as const;

/** Each technology has its own screen with the details of a cell. */
const DETAILS: Readonly<Record<string, 'cellPLMNStatusDetails' | 'cellPLMNStatusDetailsLTE'>> = {
  NRCellDU: 'cellPLMNStatusDetails',
  EUtranCellFDD: 'cellPLMNStatusDetailsLTE',
  EUtranCellTDD: 'cellPLMNStatusDetailsLTE',
};

export default reportView<Row>({
  slice: reportSlices.cellStatus,
  service: (view) => SERVICES[view as keyof typeof SERVICES] ?? 'cellplmn',
  table: 'swiped',
  leadsOnBothWays: true,
  firstView: () => async () => CELLS.key,
  views: ({ traffic }) => {
    const figures = [
      ...(traffic.cellTrafficLTE === 'Yes' ? [LTE] : []),
      ...(traffic.cellTrafficNR === 'Yes' ? [NR] : []),
    ];
    return figures.length > 0 ? [CELLS, ...figures] : [];
  },
  columns: (_, view, { traffic }) => {
    if (view === CELLS.key) return cellColumns() as readonly Column<Row>[];
    return trafficColumns(view === LTE.key ? 'CellLTEStatus' : 'CellNRStatus', traffic) as readonly Column<Row>[];
  },
  // The service puts the summaries anywhere among the rows.
  arrange: (rows) => [...rows].sort((a, b) => Number(a.summaryRow ?? false) - Number(b.summaryRow ?? false)),
  wayFrom: (item) => {
    // Only a cell has a type.
    const route = DETAILS[String(item.cellType)];
    return route && ((navigation) => navigation.navigate(route, { item: item as CellRow }));
  },
});
