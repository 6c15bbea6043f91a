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

export const COLUMNS_TO_DISPLAY_IN_SEARCH_LIST: SearchColumns<ShownPart> = {
  'Part ID': 'NewRmaLine.PartSearchList.PartIdColumn',
  Description: 'NewRmaLine.PartSearchList.DescriptionColumn',
  'Oversized part': 'NewRmaLine.PartSearchList.OversizedPartColumn',
  'Contractual delivery time': 'NewRmaLine.PartSearchList.ContractualDeliveryTime',
};

/** A part as it is read from the database. */
export interface ListedPart extends Omit<ShownPart, 'Contractual delivery time'> {
  /** The good part is due after so many hours. */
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

/** Turns the terms of delivery into a text for users of this region. */
export function shownIn(region: string | undefined): (part: ListedPart) => ShownPart {
  // There are thousands of parts but only a few delivery times, so each text is made once.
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

/** The parts come contract by contract, each of these in order. To sort such a list here takes next to no time. */
export const byPartId = ({ 'Part ID': one }: ShownPart, { 'Part ID': other }: ShownPart): number =>
  Number(one > other) - Number(one < other);

/** A part, with the terms of the place's contract. */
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

/** What the form of a line gets of the chosen part. */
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
