import { reportView } from '../frame/reportView';
import { reportSlices } from '../slices';
import { measuredColor } from '../table/columns';
import { titlesOf } from './columnTexts';

interface HwRow {
  readonly serial?: string;
  readonly device?: string;
  readonly board?: string;
  readonly productNumber?: string;
  readonly revision?: string;
  readonly riLinks?: string;
  readonly temp?: number | string;
  readonly tempColor?: string;
  readonly date?: string;
  readonly issueType?: string;
  readonly issueSubType?: string;
  readonly issueDetails?: string;
  readonly status?: string;
}

const title = titlesOf('HW');

export default reportView<HwRow>({
  slice: reportSlices.hw,
  service: () => 'hw',
  columns: () => [
    { label: title('Serial'), width: 130, value: (row) => row.serial },
    { label: title('Device'), width: 80, value: (row) => row.device },
    { label: title('Board'), width: 100, value: (row) => row.board },
    { label: title('ProductNumber'), width: 120, value: (row) => row.productNumber },
    { label: title('Revision'), width: 80, value: (row) => row.revision },
    { label: title('RiLinks'), width: 80, value: (row) => row.riLinks },
    {
      label: title('Temp'),
      width: 80,
      value: (row) => row.temp,
      look: { color: (row) => measuredColor(row.tempColor) },
    },
    { label: title('Date'), width: 100, value: (row) => row.date },
    { label: title('IssueType'), width: 80, value: (row) => row.issueType },
    { label: title('IssueSubType'), width: 80, value: (row) => row.issueSubType },
    { label: title('IssueDetails'), width: 80, value: (row) => row.issueDetails },
    { label: '', width: 40, value: (row) => row.status, look: 'status' },
  ],
});
