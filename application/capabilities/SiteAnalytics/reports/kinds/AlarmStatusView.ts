import { reportView } from '../frame/reportView';
import { reportSlices } from '../slices';
import { severityGround } from '../table/columns';
import { titlesOf } from './columnTexts';

interface AlarmRow {
  readonly alarmDate?: string;
  readonly alarmTime?: string;
  readonly alarmSeverity?: string;
  readonly alarmCause?: string;
  readonly additionalText?: string;
  readonly moReference?: string;
  readonly statusColor?: string;
}

const title = titlesOf('AlarmStatus');

export default reportView<AlarmRow>({
  slice: reportSlices.alarmStatus,
  service: () => 'alarmstatus',
  columns: () => [
    { label: title('AlarmDate'), width: 100, value: (row) => row.alarmDate },
    { label: title('AlarmTime'), width: 90, value: (row) => row.alarmTime },
    {
      label: title('AlarmSeverity'),
      width: 90,
      value: (row) => row.alarmSeverity,
      look: { ground: (row) => severityGround(row.statusColor) },
    },
    { label: title('AlarmCause'), width: 120, value: (row) => row.alarmCause },
    { label: title('AdditionalInformation'), width: 240, value: (row) => row.additionalText },
    { label: title('MOReference'), width: 180, value: (row) => row.moReference },
  ],
});
