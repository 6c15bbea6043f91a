import type { PartValues } from '../PartSearch/parts';
import { type LineInputs, noInputs, withValues } from './inputs';

const isOn = (flag: unknown) => flag === 'Y';

type Terms = { readonly [Name in 'allowExpedite' | 'serviceType']: LineInputs[Name] };

export const offersExpedite = ({ allowExpedite, serviceType }: Terms): boolean =>
  isOn(allowExpedite.value) && ['ADV', 'SPO'].includes(serviceType.value);

export const offersNextBusinessDay = ({ serviceType }: Pick<Terms, 'serviceType'>): boolean =>
  serviceType.value === 'QRS';

/** If the user does not choose what is usual at the place, they have to say why. */
export const asksReason = (inputs: LineInputs): boolean =>
  offersNextBusinessDay(inputs) && inputs.enableNbdByDefault.value !== inputs.nextBusinessDay.value;

export function offersTimedDelivery({ timedDelivery, returnType, showDeliveryWindow }: LineInputs): boolean {
  const isOfType = (...types: readonly string[]) => types.some((type) => returnType.value.includes(type));
  return isOn(timedDelivery.value) && (isOfType('NBD') || (showDeliveryWindow.value && isOfType('OVR', 'SUP')));
}

/** Puts another part into the form. What belonged to the old part goes, what the user has typed stays. */
export function withPart(inputs: LineInputs, part: PartValues): LineInputs {
  const [partId, serviceType, turnAroundTime, allowExpedite, enableNbdByDefault, returnType, oversizedPart, ...more] =
    part;
  const [waitService, deliveryWindow, parentContract, sprsReturnType, sprsSplitRma] = more;
  const isNextBusinessDayUsual = isOn(enableNbdByDefault);
  const { custCal, partNote, showSiteId, showCustomerTicket, customerTicketMinLength, timedDelivery } = noInputs;
  const next = withValues(
    {
      ...inputs,
      custCal,
      partNote,
      showSiteId,
      showCustomerTicket,
      customerTicketMinLength,
      timedDelivery,
      nextBusDayDeliveryTime: noInputs.nextBusDayDeliveryTime,
      // The user has chosen the delivery window for the old part.
      deliveryWindow: noInputs.deliveryWindow,
    },
    {
      partId,
      serviceType: serviceType ?? '',
      returnType: returnType ?? '',
      turnAroundTime: String(turnAroundTime ?? ''),
      allowExpedite: allowExpedite ?? 'N',
      enableNbdByDefault: isNextBusinessDayUsual,
      nextBusinessDay: isNextBusinessDayUsual && serviceType === 'QRS',
      nextBusinessDayReason: '',
      showOversized: oversizedPart !== 'No',
      oversizedPart,
      waitService: isOn(waitService),
      showDeliveryWindow: isOn(deliveryWindow),
      parentContract: parentContract ?? undefined,
      sprsReturnType: sprsReturnType ?? undefined,
      sprsSplitRma: sprsSplitRma ?? undefined,
    },
  );
  return withValues(next, { overnightExpedite: next.overnightExpedite.value && offersExpedite(next) });
}
