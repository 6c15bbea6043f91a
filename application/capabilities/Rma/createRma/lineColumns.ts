import type { SqlParameter } from '../../../../device/sqlite';
import { toFsmBooleanFormat } from '../core/RmaManager';
import type { EnteredOfLine } from '../NewRmaLine/inputs';
import type { RmaLine, SurveyAnswers } from '../NewRmaLine/RmaLine';

/** These have no column of their own. They follow from others, or are only told to the server. */
type HeldElsewhere =
  'NextBusinessDay' | 'NextBusinessDayReason' | 'DesiredDeliveryDate' | 'FillInSFNSurvey' | keyof SurveyAnswers;

type Held = Exclude<Capitalize<keyof EnteredOfLine>, HeldElsewhere> | 'ServiceType' | 'WaitService';
type HeldAs<Value> = { [Field in Held]: RmaLine[Field] extends Value ? Field : never }[Held];

/** The column of `request_line` that holds each field of a line. By these an order is written, and made again. */
const TEXTS = {
  PartId: 'item_id_to_rcv',
  Quantity: 'qty_authorized',
  Reference1: 'user_def2',
  Reference2: 'user_def3',
  SerialId: 'user_def9',
  ServiceType: 'return_reason',
  DeliveryWindow: 'user_def19',
  CustomerTicket: 'user_def23',
  SiteId: 'user_def24',
} as const satisfies Record<HeldAs<string>, string>;

/** The same for those that are stored as "Y" or "N". */
const FLAGS = {
  OvernightExpedite: 'user_def4',
  WaitService: 'user_def21',
} as const satisfies Record<HeldAs<boolean>, string>;

const texts = Object.entries(TEXTS) as [keyof typeof TEXTS, string][];
const flags = Object.entries(FLAGS) as [keyof typeof FLAGS, string][];

type Column = (typeof TEXTS)[keyof typeof TEXTS] | (typeof FLAGS)[keyof typeof FLAGS];

export const columnsOf = (line: RmaLine) =>
  Object.fromEntries([
    ...texts.map(([field, column]) => [column, line[field]]),
    ...flags.map(([field, column]) => [column, toFsmBooleanFormat(line[field])]),
  ]) as { readonly [name in Column]: string };

export const HELD_COLUMNS = Object.values({ ...TEXTS, ...FLAGS }).join(', ');

/** Restores the fields of a line from its row. */
export const heldIn = (row: { readonly [name in Column]: SqlParameter }) =>
  Object.fromEntries([
    ...texts.map(([field]) => [field, String(row[TEXTS[field]] ?? '')]),
    ...flags.map(([field]) => [field, row[FLAGS[field]] === 'Y']),
  ]) as Pick<RmaLine, Held>;
