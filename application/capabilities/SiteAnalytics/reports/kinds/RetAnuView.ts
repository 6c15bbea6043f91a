import { reportView } from '../frame/reportView';
import { reportSlices } from '../slices';
import { titlesOf } from './columnTexts';

interface RetAnuRow {
  readonly iuantBsid?: string;
  readonly anuAdmState?: string;
  readonly anuOpState?: string;
  readonly retOpState?: string;
  readonly userLabel?: string;
  readonly retTilt?: string;
  readonly onUnitUniqueId?: string;
  readonly antennUnitGroup?: string;
  readonly status?: string;
}

const title = titlesOf('RetAnu');

export default reportView<RetAnuRow>({
  slice: reportSlices.retAnu,
  service: () => 'retanu',
  columns: () => [
    { label: title('IuantBsid'), width: 150, value: (row) => row.iuantBsid },
    { label: title('AnuAdmState'), width: 90, value: (row) => row.anuAdmState, look: 'lock' },
    { label: title('AnuOpState'), width: 60, value: (row) => row.anuOpState, look: 'state' },
    { label: title('RetOpState'), width: 60, value: (row) => row.retOpState, look: 'state' },
    { label: title('UserLabel'), width: 200, value: (row) => row.userLabel },
    { label: title('RETTilt'), width: 60, value: (row) => row.retTilt },
    { label: title('OnUnitUniqueId'), width: 200, value: (row) => row.onUnitUniqueId },
    { label: title('AntennUnitGroup'), width: 200, value: (row) => row.antennUnitGroup },
    { label: '', width: 40, value: (row) => row.status, look: 'status' },
  ],
});
