import { newUuid } from '../../../../device/random';
import { toFsmBooleanFormat } from '../core/RmaManager';
import { REQUEST_STATUS } from '../core/rmaConstants';
import type { NewRmaState } from '../NewRma/slice';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import { desiredDelivery } from './desiredDelivery';

/** What the rows of one order share. */
export interface Origin {
  readonly requestId: string;
  readonly personId: string;
  readonly now: string;
}

const stampsOf = ({ personId, now }: Origin) => ({
  created_by: personId,
  created_dttm: now,
  modified_by: personId,
  modified_dttm: now,
});

export const requestRow = ({ inputs }: Pick<NewRmaState, 'inputs'>, origin: Origin) => ({
  request_id: origin.requestId,
  req_status: REQUEST_STATUS.Pending,
  status: 'PD',
  place_id: inputs.placeId.value,
  address_id: inputs.shipTo.value,
  po_required: toFsmBooleanFormat(inputs.poRequired.value),
  po: inputs.po.value,
  cross_reference: inputs.customerRef.value,
  cust_prob_descr: inputs.problemDescription.value,
  ...stampsOf(origin),
  user_def22: newUuid(),
  internal_type: 'R',
});

export function lineRow(line: RmaLine, index: number, origin: Origin) {
  const desired = desiredDelivery(line);
  return {
    request_id: origin.requestId,
    item_id_to_rcv: line.PartId,
    qty_authorized: line.Quantity,
    user_def2: line.Reference1,
    user_def3: line.Reference2,
    user_def4: toFsmBooleanFormat(line.OvernightExpedite),
    user_def9: line.SerialId,
    request_line: index + 1,
    ...stampsOf(origin),
    return_type: line.NextBusinessDay ? 'NBD' : line.ReturnType,
    return_reason: line.ServiceType,
    user_def22: newUuid(),
    user_def19: line.DeliveryWindow,
    user_def21: toFsmBooleanFormat(line.WaitService),
    user_def23: line.CustomerTicket,
    user_def24: line.SiteId,
    schedule_ship_dttm: desired,
    user_def_dttm1: desired,
  };
}

/** The columns that say who a person is. */
export type Contact = Readonly<
  Record<'first_name' | 'last_name' | 'email_address' | 'phone', string | null | undefined>
>;

export const contactRow = (contact: Contact, { requestId }: Origin) => ({
  request_id: requestId,
  ...contact,
  user_def22: newUuid(),
});

export type RequestRow = ReturnType<typeof requestRow>;
export type LineRow = ReturnType<typeof lineRow>;
export type ContactRow = ReturnType<typeof contactRow>;
