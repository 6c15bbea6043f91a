import { t } from '../../../../../base/texts';
import type { CellRow } from '../../CellDetails/records';
import type { CellTrafficInfo, Told } from '../../core/records';
import type { Column } from '../table/columns';
import { titlesOf } from './columnTexts';

/** A row of traffic figures: of one cell, or a summary. */
export interface TrafficRow {
  readonly summaryRow?: boolean;
  readonly operStatus?: string;
  readonly [figure: string]: unknown;
}

const WIDTH = 120;
const title = titlesOf('CellPLMNStatus');
const BARRED: Readonly<Record<string, string>> = { BARRED: 'true', NOT_BARRED: 'false' };

export const cellColumns = (): readonly Column<CellRow>[] => [
  { label: title('Cell'), width: WIDTH, value: (row) => row.cell },
  { label: title('Tech'), width: WIDTH, value: (row) => row.technology },
  { label: title('Sector'), width: WIDTH, value: (row) => row.sector },
  { label: title('SectorPower'), width: WIDTH, value: (row) => row.sectorPower },
  { label: title('AdminState'), width: WIDTH, value: (row) => row.adminState, look: 'lock' },
  { label: title('OperState'), width: WIDTH, value: (row) => row.operState, look: 'state' },
  { label: title('CellBarred'), width: WIDTH, value: (row) => BARRED[row.cellBarred ?? ''] ?? row.cellBarred },
  { label: title('PLMNReserved'), width: WIDTH, value: (row) => row.plmnReserved },
  { label: '', width: WIDTH, value: (row) => row.plmnStatus, look: 'status' },
];

const given = (text?: Told) => (!text || text === '-' ? '' : text);

/** The fields of each table's figures. Their texts have the same names, all but one. */
const FIGURES = {
  CellLTEStatus: [
    'cell',
    'numUEs',
    'accInitialERabEstabSuccRate',
    'accInitialErabSetupSuccRate',
    'accInitialUEContextEstabSuccRate',
    'intDlThroughputKbps',
    'intUlThroughputKbps',
    'mobHoExecSuccRate',
    'mobHoPrepSuccRate',
    'mobMobilitySuccRate',
    'retERabRetainabilityRate',
    'retErabRelAbnormal',
  ],
  CellNRStatus: [
    'cell',
    'accEndcSetupSuccessRate',
    'accEndcSetupScgUeSuccessRate',
    'accEndcNRDRBSetupSuccessRate',
    'intActivUEsDl',
    'intActivUEsUl',
    'retEndcUeRelAbnormal',
    'retNrLegRetainability',
  ],
} as const;

const textOf = (figure: string) => (figure === 'numUEs' ? 'numUE' : figure);

export const trafficColumns = (
  table: keyof typeof FIGURES,
  { cellTrafficInterval, cellTrafficDate }: CellTrafficInfo,
): readonly Column<TrafficRow>[] => [
  {
    label: `${given(cellTrafficInterval)}\n${given(cellTrafficDate)}`,
    width: WIDTH,
    value: (row) => (row.summaryRow ? '' : row.operStatus),
    look: 'status',
  },
  ...FIGURES[table].map((figure) => ({
    label: t(`SiteAnalytics.${table}.TableHeader.${textOf(figure)}`),
    toast: t(`SiteAnalytics.${table}.Toast.${textOf(figure)}`),
    width: WIDTH,
    value: (row: TrafficRow) => row[figure],
  })),
];
