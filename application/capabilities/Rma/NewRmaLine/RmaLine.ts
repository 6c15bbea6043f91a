/** The answers about a fault. Some customers must give them for each line. */
export interface SurveyAnswers {
  readonly SiteVisitReason?: string;
  readonly SiteVisitReasonText?: string;
  readonly FaultCategory?: string;
  readonly FaultCategoryText?: string;
  readonly DoaOutOfBoxFailiure?: string;
  readonly FaultRemainsAfterPowerOffOn?: string;
  readonly TroubleShootingGuidelinesAvailable?: string;
  readonly MultipleReplacement?: string;
  readonly PowerSupplyProblem?: string;
  readonly FaultDescriptionFreeText?: string;
}

/** A line of an RMA that is being ordered. Its form makes it, the list of lines keeps it. */
export interface RmaLine extends SurveyAnswers {
  readonly RequestId: string;
  /** The key of the line in its list. */
  readonly Id: string | number;
  readonly PartId: string;
  readonly CustCal: string;
  readonly NextBusDayDeliveryTime: string;
  /** Written as "2026-02-03T00:00", whatever the language of the phone. */
  readonly DesiredDeliveryDate: string;
  readonly ServiceType: string;
  readonly ServiceTypeDesc: string;
  readonly Quantity: string;
  readonly SerialId: string;
  readonly Reference1: string;
  readonly Reference2: string;
  /** Empty if the user has chosen the next business day. The next field still holds the contract's time. */
  readonly TurnAroundTime: string;
  readonly TurnAroundTimeForEdit: string;
  readonly ServiceTypeOptions: string;
  readonly ReturnType: string;
  readonly SiteId: string;
  readonly NextBusinessDay: boolean;
  readonly NextBusinessDayReason: string;
  readonly EnableNbdByDefault: boolean;
  readonly OvernightExpedite: boolean;
  readonly AllowExpedite: string;
  /** "Oversized", "Supersized" or "No". */
  readonly Oversized: string;
  readonly DeliveryWindow: string;
  readonly WaitService: boolean;
  readonly ShowDeliveryWindow: boolean;
  readonly ShowOversized: boolean;
  readonly ShowSiteId: boolean;
  readonly CustomerTicketMinLength: string | number;
  readonly ShowCustomerTicket: boolean;
  readonly CustomerTicket: string;
  readonly ParentContract?: string;
  readonly SprsReturnType?: string;
  readonly SprsSplitRma?: string;
  readonly FillInSFNSurvey: boolean;
}
