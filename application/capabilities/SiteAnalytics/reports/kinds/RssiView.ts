import { CommonColors } from '../../../../../components/theme';
import { namedColor } from '../../core/ReportStatus';
import { reportView } from '../frame/reportView';
import { reportSlices } from '../slices';
import { measuredColor } from '../table/columns';
import { titlesOf } from './columnTexts';
import { type PortLetter, portsOf } from './ports';

type Measured = number | string;

type RssiRow = {
  readonly cell?: string;
  readonly technology?: string;
  readonly sector?: number | string;
  readonly radioModel?: string;
  readonly device?: string;
  readonly pusch?: Measured;
  readonly puschColor?: string;
  readonly pucch?: Measured;
  readonly pucchColor?: string;
  readonly delta?: number;
  readonly status?: string;
  readonly maxRFPorts?: number;
} & { readonly [port in `rfPort${PortLetter}`]?: Measured } & { readonly [color in `port${PortLetter}Color`]?: string };

const title = titlesOf('RSSI');

/** Channels have more colours than ports. An unknown colour is shown as grey. */
const channelColor = (name?: string) => namedColor(name) ?? CommonColors.grayInfo;

const deltaText = ({ delta }: RssiRow) => {
  if (typeof delta !== 'number') return '';
  return delta === 0 ? '0' : delta.toFixed(1);
};

export default reportView<RssiRow>({
  slice: reportSlices.rssi,
  service: () => 'rssi',
  columns: (rows) => [
    { label: title('EUtranCell'), width: 160, value: (row) => row.cell },
    { label: title('Tech'), width: 100, value: (row) => row.technology },
    { label: title('Sector'), width: 60, value: (row) => row.sector },
    { label: title('RadioModel'), width: 160, value: (row) => row.radioModel },
    { label: title('Device'), width: 120, value: (row) => row.device },
    {
      label: title('PUSCH'),
      width: 80,
      value: (row) => row.pusch,
      look: { color: (row) => channelColor(row.puschColor) },
    },
    {
      label: title('PUCCH'),
      width: 80,
      value: (row) => row.pucch,
      look: { color: (row) => channelColor(row.pucchColor) },
    },
    ...portsOf(rows, ({ maxRFPorts }) => maxRFPorts).map((letter) => ({
      label: title(`rfPort${letter}`),
      width: 70,
      value: (row: RssiRow) => row[`rfPort${letter}`],
      look: { color: (row: RssiRow) => measuredColor(row[`port${letter}Color`]) },
    })),
    { label: title('Delta'), width: 70, value: deltaText },
    { label: '', width: 60, value: (row) => row.status, look: 'status' },
  ],
});
