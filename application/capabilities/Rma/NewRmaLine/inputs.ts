import type { Input } from '../../../frame/slices/inputs';
import { noAnswers } from '../FaultSurvey/answers';

type Field<Value = string> = Input<Value> & { readonly isValid: boolean };

export const valid = <Value>(value: Value): Field<Value> => ({ value, isValid: true });
const empty = valid('');
const missing: Field = { value: '', isValid: false };
const off: Field<boolean> = valid<boolean>(false);
const unknown: Field<string | undefined> = valid(undefined);

/** What the user enters. All else follows from it. */
const entered = {
  partId: missing,
  quantity: valid('1'),
  serialId: empty,
  reference1: empty,
  reference2: empty,
  overnightExpedite: off,
  nextBusinessDay: off,
  nextBusinessDayReason: empty,
  deliveryWindow: missing,
  desiredDeliveryDate: empty,
  customerTicket: missing,
  siteId: missing,
  fillInSFNSurvey: off,
  ...noAnswers,
} as const;

export type EnteredOfLine = typeof entered;
const ENTERED = Object.keys(entered) as (keyof EnteredOfLine)[];

/** The form of a new line. */
export const noInputs = {
  ...entered,

  // The contract's terms for the part.
  serviceType: missing,
  returnType: missing,
  turnAroundTime: empty,
  allowExpedite: empty,
  enableNbdByDefault: off,
  showOversized: off,
  oversizedPart: empty,
  waitService: off,
  showDeliveryWindow: off,
  parentContract: unknown,
  sprsReturnType: unknown,
  sprsSplitRma: unknown,

  // More about the part, which the form looks up.
  custCal: empty,
  partNote: empty,
  showSiteId: off,
  showCustomerTicket: off,
  customerTicketMinLength: valid('0'),
  timedDelivery: empty,
  nextBusDayDeliveryTime: empty,

  // Only for a line that is edited.
  id: valid<string | number>(''),
  serviceTypeOptions: empty,
} as const;

export const isEntered = (inputs: LineInputs, before: LineInputs): boolean =>
  ENTERED.some((name) => inputs[name].value !== before[name].value);

type Widened<Known> = { readonly [Name in keyof Known]: Known[Name] };
export type LineInputs = Widened<typeof noInputs>;
export type LineInputName = keyof LineInputs;
export type LineValues = { readonly [Name in LineInputName]: LineInputs[Name]['value'] };

/** Stores values that need no check. */
export const withValues = (inputs: LineInputs, values: Partial<LineValues>): LineInputs => ({
  ...inputs,
  ...Object.fromEntries(Object.entries(values).map(([name, value]) => [name, valid(value)])),
});
