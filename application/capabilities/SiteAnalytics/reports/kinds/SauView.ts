import { reportView } from '../frame/reportView';
import { reportSlices } from '../slices';
import { titlesOf } from './columnTexts';

interface SauRow {
  readonly mo?: string;
  readonly adminState?: string;
  readonly operState?: string;
  readonly slogan?: string;
  readonly normallyOpen?: string;
  readonly severity?: string;
  readonly sauStatus?: string;
}

const title = titlesOf('SAU');

export default reportView<SauRow>({
  slice: reportSlices.sau,
  service: () => 'sau',
  columns: () => [
    { label: title('MO'), width: 150, value: (row) => row.mo },
    { label: title('AdminState'), width: 100, value: (row) => row.adminState, look: 'openLock' },
    { label: title('OperState'), width: 100, value: (row) => row.operState },
    { label: title('Slogan'), width: 100, value: (row) => row.slogan },
    { label: title('NormallyOpen'), width: 100, value: (row) => row.normallyOpen },
    { label: title('Severity'), width: 100, value: (row) => row.severity },
    { label: title('SauStatus'), width: 100, value: (row) => row.sauStatus, look: 'status' },
  ],
});
