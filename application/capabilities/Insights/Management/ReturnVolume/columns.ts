import type { MultiPickerItem } from '../../../../../components/VantorFormMultiChoicePicker';
import {
  STATUS_NO_INFO,
  STATUS_NOT_FAULT_FOUND,
  STATUS_REPAIRED,
  STATUS_SCRAP,
} from '../core/managementCockpitConstants';
import type { ReturnVolumeEvent } from '../core/reportRecords';
import { monthAndYear } from '../core/table';

interface Column {
  /** The name of the title in the report's own texts. */
  readonly title: string;
  readonly read: (month: ReturnVolumeEvent) => string | number;
  /** The column only shows if the search asks for this repair action. */
  readonly action?: string;
}

const COLUMNS: readonly Column[] = [
  { title: 'EventDate', read: ({ eventDate }) => monthAndYear(eventDate) },
  { title: 'TotalReturnCount', read: ({ totalReturn }) => totalReturn },
  { title: 'ActionTakenScrc', read: ({ noInfo }) => noInfo, action: STATUS_NO_INFO },
  { title: 'Nff', read: ({ nff }) => nff, action: STATUS_NOT_FAULT_FOUND },
  { title: 'ScrapCount', read: ({ scrap }) => scrap, action: STATUS_SCRAP },
  { title: 'Repaired', read: ({ repaired }) => repaired, action: STATUS_REPAIRED },
];

export const columnsFor = (repairActions: readonly MultiPickerItem[]): readonly Column[] =>
  COLUMNS.filter(({ action }) => !action || repairActions.some(({ value, checked }) => value === action && checked));
