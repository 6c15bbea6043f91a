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

/** Makes a part readable for the user. */
export function shownIn(region: string | undefined): (part: ListedPart) => ShownPart {
  // Thousands of parts have a few delivery times between them.
  const times = new Map<string, string>();
  const timeOf = (calendar: Text, hours: number | null) => {
    const terms = `${calendar} ${hours}`;
    const time = times.get(terms) ?? calculateContractualDeliveryTime(calendar, hours, region);
    times.set(terms, time);
    return time;
  };
  return ({ 'Cust calendar': calendar, 'Expected Delivery Date/Time': hours, ...part }) => ({
    ...part,
    'Contractual delivery time': timeOf(calendar, hours),
  });
}

/** The database gives the parts contract by contract, each in order: to sort these runs here takes next to no time. */
export const byPartId = ({ 'Part ID': one }: ShownPart, { 'Part ID': other }: ShownPart): number =>
  Number(one > other) - Number(one < other);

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
