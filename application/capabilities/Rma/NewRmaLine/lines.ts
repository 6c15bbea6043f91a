import { enteredAs } from '../core/enteredAs';
import { getFullDescriptionForReturnReason } from '../core/rmaLineHelpers';
import { TEXT_FIELD_CODE_VALUE } from '../FaultSurvey/answers';
import { type LineInputName, type LineInputs, type LineValues, noInputs, withValues } from './inputs';
import type { RmaLine } from './RmaLine';

/** For each field of a line: the input of the form that fills it. */
const FIELDS = {
  Id: 'id',
  PartId: 'partId',
  CustCal: 'custCal',
  NextBusDayDeliveryTime: 'nextBusDayDeliveryTime',
  DesiredDeliveryDate: 'desiredDeliveryDate',
  ServiceType: 'serviceType',
  Quantity: 'quantity',
  SerialId: 'serialId',
  Reference1: 'reference1',
  Reference2: 'reference2',
  TurnAroundTimeForEdit: 'turnAroundTime',
  ServiceTypeOptions: 'serviceTypeOptions',
  ReturnType: 'returnType',
  SiteId: 'siteId',
  NextBusinessDay: 'nextBusinessDay',
  NextBusinessDayReason: 'nextBusinessDayReason',
  EnableNbdByDefault: 'enableNbdByDefault',
  OvernightExpedite: 'overnightExpedite',
  AllowExpedite: 'allowExpedite',
  Oversized: 'oversizedPart',
  DeliveryWindow: 'deliveryWindow',
  WaitService: 'waitService',
  ShowDeliveryWindow: 'showDeliveryWindow',
  ShowOversized: 'showOversized',
  ShowSiteId: 'showSiteId',
  CustomerTicketMinLength: 'customerTicketMinLength',
  ShowCustomerTicket: 'showCustomerTicket',
  CustomerTicket: 'customerTicket',
  ParentContract: 'parentContract',
  SprsReturnType: 'sprsReturnType',
  SprsSplitRma: 'sprsSplitRma',
  FillInSFNSurvey: 'fillInSFNSurvey',
  SiteVisitReason: 'siteVisitReason',
  SiteVisitReasonText: 'siteVisitReasonText',
  FaultCategory: 'faultCategory',
  FaultCategoryText: 'faultCategoryText',
  DoaOutOfBoxFailiure: 'doaOutOfBoxFailiure',
  FaultRemainsAfterPowerOffOn: 'faultRemainsAfterPowerOffOn',
  TroubleShootingGuidelinesAvailable: 'troubleShootingGuidelinesAvailable',
  MultipleReplacement: 'multipleReplacement',
  PowerSupplyProblem: 'powerSupplyProblem',
  FaultDescriptionFreeText: 'faultDescriptionFreeText',
} as const satisfies { readonly [Field in keyof RmaLine]?: LineInputName };

type Held = { readonly [Field in keyof typeof FIELDS]: LineValues[(typeof FIELDS)[Field]] };
const fields = Object.entries(FIELDS) as [keyof Held, LineInputName][];

/** Keyboards and copied texts add blanks. With these, nobody would find the unit, or what the customer calls it. */
const TYPED = {
  serialId: 'SerialId',
  reference1: 'Reference1',
  reference2: 'Reference2',
  customerTicket: 'CustomerTicket',
  siteId: 'SiteId',
} as const;

export function buildRmaLine(inputs: LineInputs): RmaLine {
  const all = Object.fromEntries(fields.map(([field, name]) => [field, inputs[name].value])) as Held;
  const held = { ...all, ...enteredAs(inputs, TYPED) };
  return {
    ...held,
    RequestId: '',
    Id: held.Id || Date.now(),
    ServiceTypeDesc: getFullDescriptionForReturnReason(held.NextBusinessDay ? 'NBD' : held.ServiceType),
    TurnAroundTime: held.NextBusinessDay ? '' : held.TurnAroundTimeForEdit,
    // If the form hides one of these two, it was entered for another part.
    CustomerTicket: held.ShowCustomerTicket ? held.CustomerTicket : '',
    SiteId: held.ShowSiteId ? held.SiteId : '',
  };
}

const textInput = (value: string, code: string) => ({
  value,
  isValid: value !== '',
  isVisible: code === TEXT_FIELD_CODE_VALUE,
});

/** Fills the form with a line. It was right when it was made, so nothing is checked here. */
export function inputsOf(line: RmaLine): LineInputs {
  const values = Object.fromEntries(fields.map(([field, name]) => [name, line[field] ?? noInputs[name].value]));
  const inputs = withValues(noInputs, values);
  const { siteVisitReason, siteVisitReasonText, faultCategory, faultCategoryText } = inputs;
  return {
    ...inputs,
    siteVisitReasonText: textInput(siteVisitReasonText.value, siteVisitReason.value),
    faultCategoryText: textInput(faultCategoryText.value, faultCategory.value),
  };
}
