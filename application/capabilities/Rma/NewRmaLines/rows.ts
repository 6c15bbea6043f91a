import type { SearchColumns } from '../../../../components/SearchScreen';
import { calculateContractualDeliveryTime, setServiceLevelChange } from '../core/rmaLineHelpers';
import type { RmaLine } from '../NewRmaLine/RmaLine';

export const COLUMNS: SearchColumns<ReturnType<typeof rowOf>> = {
  PartId: 'RmaLines.LinesList.PartIdColumn',
  Quantity: 'RmaLines.LinesList.QuantityColumn',
  SerialId: 'RmaLines.LinesList.SerialIdColumn',
  Reference1: 'RmaLines.LinesList.Reference1Column',
  Reference2: 'RmaLines.LinesList.Reference2Column',
  Oversized: 'RmaLines.LinesList.OversizedPart',
  ContractualDeliveryTime: 'RmaLines.LinesList.ContractualDeliveryTime',
  ServiceLevelChange: 'RmaLines.LinesList.ServiceLevelChange',
};

/** Adds texts that say what the codes of the line mean in the user's region. */
export const rowOf = (line: RmaLine, region: string | undefined) => ({
  ...line,
  ContractualDeliveryTime: calculateContractualDeliveryTime(
    line.CustCal,
    line.TurnAroundTime,
    region,
    line.NextBusinessDay,
  ),
  ServiceLevelChange: setServiceLevelChange(line),
});
