import { t } from '../../../../base/texts';
import {
  greaterThan,
  integerValue,
  nullOrLaterThan,
  required,
  type Validator,
  valueMaxLength,
  valueMinLength,
} from '../../../../components/Validators';
import { dateNoTime } from '../../../frame/dates/DateTimeFormatter';
import { isAnswered } from '../FaultSurvey/answers';
import type { LineInputs } from './inputs';

type Validators = readonly Validator[];

/** Its message names only the day. That of the general validator has the time, too. */
const laterThanNow: Validator = (day) => {
  const now = new Date();
  const isLater = nullOrLaterThan(now)(day).length === 0;
  return isLater ? [] : [t('Validators.GreaterThan', { threshold: dateNoTime(now) })];
};

export const QUANTITY: Validators = [required, integerValue, greaterThan(0)];
export const SITE_ID: Validators = [required, valueMaxLength(32)];
export const DESIRED_DATE: Validators = [laterThanNow];
export const REQUIRED: Validators = [required];

export const ticketValidators = ({ customerTicketMinLength }: LineInputs): Validators => [
  required,
  valueMinLength(Number(customerTicketMinLength.value)),
  valueMaxLength(20),
];

/** A serial number belongs to a single unit. */
export const takesSerialId = (quantity: string): boolean => Number(quantity) < 2;

export const serialIdValidators = (inputs: LineInputs, isSurveyNeeded: boolean): Validators =>
  (isSurveyNeeded || inputs.fillInSFNSurvey.value) && takesSerialId(inputs.quantity.value) ? REQUIRED : [];

/** Whether the line can be added or saved. Fields that the form hides do not count. */
export function validateAllMandatoryInputs(inputs: LineInputs, isSurveyNeeded: boolean): boolean {
  const { nextBusinessDayReason, partId, serialId, quantity, desiredDeliveryDate } = inputs;
  return (
    [nextBusinessDayReason, partId, serialId, quantity, desiredDeliveryDate].every(({ isValid }) => isValid) &&
    (inputs.deliveryWindow.isValid || !inputs.showDeliveryWindow.value) &&
    (inputs.customerTicket.isValid || !inputs.showCustomerTicket.value) &&
    (inputs.siteId.isValid || !inputs.showSiteId.value) &&
    (isAnswered(inputs) || !(isSurveyNeeded || inputs.fillInSFNSurvey.value))
  );
}
