import type { SearchColumns } from '../../../../components/SearchScreen';
import { calculateContractualDeliveryTime } from '../core/rmaLineHelpers';

type Text = string | null;

/** A part as a list shows it. */
export interface ShownPart {
  readonly itemUniqueKey: string | number;
  readonly 'Part ID': string;
  readonly Description: Text;
  readonly 'Oversized part': string;
  readonly 'Contractual delivery time': string;
}

export const COLUMNS_TO_DISPLAY_IN_SEARCH_LIST: SearchColumns = {
  'Part ID': 'NewRmaLine.PartSearchList.PartIdColumn',
  Description: 'NewRmaLine.PartSearchList.DescriptionColumn',
  'Oversized part': 'NewRmaLine.PartSearchList.OversizedPartColumn',
  'Contractual delivery time': 'NewRmaLine.PartSearchList.ContractualDeliveryTime',
};

/** The same as the database gives it. */
export interface ListedPart extends Omit<ShownPart, 'Contractual delivery time'> {
  /** Hours until a good part is due. */
  readonly 'Expected Delivery Date/Time': number | null;
  readonly 'Cust calendar': Text;
}

export const LISTED = [
  'itemUniqueKey',
  'Part ID',
  'Description',
  'Oversized part',
  'Expected Delivery Date/Time',
  'Cust calendar',
] as const;

export const withDeliveryTime = (part: ListedPart, region: string | undefined): ShownPart => ({
  itemUniqueKey: part.itemUniqueKey,
  'Part ID': part['Part ID'],
  Description: part.Description,
  'Oversized part': part['Oversized part'],
  'Contractual delivery time': calculateContractualDeliveryTime(
    part['Cust calendar'],
    part['Expected Delivery Date/Time'],
    region,
  ),
});

/** A part under the terms of a place's contract. */
export interface ContractPart {
  readonly 'Part ID': string;
  readonly 'Service type': Text;
  readonly 'Expected Delivery Date/Time': number | null;
  readonly 'Return type': Text;
  readonly 'Oversized part': string;
  readonly 'Allow expedite': Text;
  readonly 'Enable nbd by default': Text;
  readonly 'Parent Contract': Text;
  readonly 'Wait Service': Text;
  readonly 'Delivery Window': Text;
  readonly 'SPRS Return Type': Text;
  readonly 'SPRS Split RMA': Text;
}

/** What the form that asked for a part gets of it. */
export type PartValues = readonly [
  partId: string,
  serviceType: Text,
  turnAroundTime: number | null,
  allowExpedite: Text,
  enableNbdByDefault: Text,
  returnType: Text,
  oversized: string,
  waitService: Text,
  deliveryWindow: Text,
  parentContract: Text,
  sprsReturnType: Text,
  sprsSplitRma: Text,
];

export const valuesOf = (part: ContractPart): PartValues => [
  part['Part ID'],
  part['Service type'],
  part['Expected Delivery Date/Time'],
  part['Allow expedite'],
  part['Enable nbd by default'],
  part['Return type'],
  part['Oversized part'],
  part['Wait Service'],
  part['Delivery Window'],
  part['Parent Contract'],
  part['SPRS Return Type'],
  part['SPRS Split RMA'],
];
