import type { CpriFaultRow } from '../../CpriDetails/records';
import { reportView } from '../frame/reportView';
import { reportSlices } from '../slices';
import { titlesOf } from './columnTexts';

const title = titlesOf('ReportCpriMain');

export default reportView<CpriFaultRow>({
  slice: reportSlices.cpri,
  service: () => 'cprifault',
  asksForNewest: true,
  table: 'fitted',
  wayFrom: (cpriRow, site) => (navigation) => navigation.navigate('CpriDetails', { cpriRow, site }),
  columns: () => [
    { label: title('RiLink'), width: 20, value: (row) => row.riLink },
    { label: title('IssueType'), width: 30, value: (row) => row.issueType },
    { label: title('IssueSubType'), width: 30, value: (row) => row.issueSubType },
    {
      label: '',
      width: 20,
      value: (row) => row.cpriStatus,
      look: { statusColor: (row) => row.cpriStatusColor },
    },
  ],
});
