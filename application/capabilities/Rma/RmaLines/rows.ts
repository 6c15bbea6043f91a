import type { SearchColumns } from '../../../../components/SearchScreen';
import { dayAtPlace, timeAtPlace } from '../core/placeDates';
import { calculateContractualDeliveryTime } from '../core/rmaLineHelpers';

/** A line as it is read from the database. */
export interface StoredLine {
  readonly Id: number;
  readonly PartId: string;
  readonly SerialId: string | null;
  readonly ServiceType: string | null;
  readonly Description: string | null;
  readonly SupplierPartID: string | null;
  readonly DueDate: string | null;
  readonly ExpectedDeliveryDate: string | null;
  readonly CustCal: string | null;
  readonly TurnAroundTime: number | null;
  readonly TimeZone: string | null;
}

/** A line as the list shows it: its dates are texts for the user. */
export interface RmaLinesRow extends StoredLine {
  readonly ContractualDeliveryTime: string;
}

export const COLUMNS: SearchColumns<RmaLinesRow> = {
  PartId: 'RmaLines.LinesList.PartIdColumn',
  SerialId: 'RmaLines.LinesList.SerialIdColumn',
  SupplierPartID: 'RmaLines.LinesList.SupplierPartID',
  Description: 'RmaLines.LinesList.Description',
  DueDate: 'RmaLines.LinesList.FaultyReturnDueDate',
  ExpectedDeliveryDate: 'RmaLines.LinesList.TurnAroundTime',
  ContractualDeliveryTime: 'RmaLines.LinesList.ContractualDeliveryTime',
};

export const rowOf = (line: StoredLine, region: string | undefined): RmaLinesRow => ({
  ...line,
  DueDate: dayAtPlace(line.DueDate, line.TimeZone),
  ExpectedDeliveryDate: timeAtPlace(line.ExpectedDeliveryDate, line.TimeZone),
  ContractualDeliveryTime: calculateContractualDeliveryTime(line.CustCal, line.TurnAroundTime, region),
});
