import { t } from '../../../../base/texts';

type Text = string | null | undefined;

/** For each service type: how the good part comes and the faulty one goes. */
const FLOWS: Readonly<Record<string, string>> = {
  ADV: 'Advance',
  QRS: 'Advance',
  RRT: 'RepairAndReturn',
  RPL: 'ReturnAndReplacement',
  SPO: 'ShipOnly',
  RCO: 'ReceiveOnly',
  STOP: 'Unserviceable',
};

const ADVANCE_TYPES: readonly Text[] = ['NBD', 'OVR', 'SUP', 'STD'];

function flowText(serviceType: Text, returnType: Text, kind: 'Title' | 'Description'): string | undefined {
  const flow = FLOWS[serviceType ?? ''];
  if (!flow || (serviceType === 'ADV' && !ADVANCE_TYPES.includes(returnType))) return undefined;
  return t(`ReturnReasons.${flow}.${kind}`);
}

export const getDeliveryFlowTitle = (serviceType: Text, returnType?: Text) =>
  flowText(serviceType, returnType, 'Title');
export const getDeliveryFlowDesc = (serviceType: Text, returnType?: Text) =>
  flowText(serviceType, returnType, 'Description');

const DESCRIPTIONS: Readonly<Record<string, string>> = {
  QRS: 'QRS - Quick Response',
  ADV: 'ADV - Advance Replace',
  SPO: 'SPO - Ship Only',
  RRT: 'RRT - Repair And Return',
  RCO: 'RCO - Receive Only',
  RPL: 'RPL - Repair And Replace',
  NBD: 'NBD - Next Business Day',
};

export function getFullDescriptionForReturnReason(code: Text): string {
  const known = (code ?? '').trim();
  return DESCRIPTIONS[known] ?? known;
}

const HOME_REGION = 'EMEA';
/** Hours in a business day and in a calendar day. */
const BUSINESS_DAY = 10;
const CALENDAR_DAY = 24;

/** The time until a good part is due, in hours or days. Calendar and region decide which kind of day counts. */
export function calculateContractualDeliveryTime(
  customerCalendar: Text,
  turnAroundTime: number | Text,
  region: Text,
  isNextBusinessDay = false,
): string {
  if (isNextBusinessDay) return t('NewRmaLine.NextBusinessDay');
  const hours = Number(turnAroundTime ?? 0);
  const isAtHome = (region || HOME_REGION) === HOME_REGION;
  const inBusinessDays = (customerCalendar === 'Y') === isAtHome;
  const day = inBusinessDays ? BUSINESS_DAY : CALENDAR_DAY;
  if (hours < day) return t('Time.Hours', { hours });
  return t(inBusinessDays ? 'Time.BusinessDays' : 'Time.CalendarDays', { days: hours / day });
}

interface ServiceLevel {
  readonly OvernightExpedite?: unknown;
  readonly NextBusinessDay?: unknown;
}

export function setServiceLevelChange({ OvernightExpedite, NextBusinessDay }: ServiceLevel): string {
  if (OvernightExpedite) return t('NewRmaLine.OvernightExpedite');
  return t(NextBusinessDay ? 'NewRmaLine.NextBusinessDay' : 'NewRmaLine.EmergencyDelivery');
}

type Quantity = number | null | undefined;

export function getInStockValue(allocated: Quantity, backOrdered: Quantity): string {
  if (Number(allocated) > 0) return t('Commons.Yes');
  if (Number(backOrdered) > 0) return t('Commons.No');
  return allocated === 0 && backOrdered === 0 ? t('Commons.InProgress') : '-';
}

export const getInStockDesc = (allocated: Quantity, backOrdered: Quantity): string | undefined =>
  allocated === 0 && backOrdered === 0 ? t('InStockDescription.InProgress') : undefined;

const windowOf = (hour: number) => {
  const start = String(hour).padStart(2, '0');
  return { key: hour, value: String(hour), label: `${start}:00-${start}:59` };
};

/** The hours in which a part can be delivered. The first option stands for none. Midnight is not offered. */
export const DELIVERY_WINDOWS = [
  { key: 0, value: '', label: '' },
  ...Array.from({ length: 23 }, (_, index) => windowOf(index + 1)),
];

export const getDeliveryWindowLabel = (value: Text): string =>
  DELIVERY_WINDOWS.find((window) => window.value === value)?.label ?? '';
