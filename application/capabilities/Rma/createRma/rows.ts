import { newUuid } from '../../../../device/random';
import { enteredAs } from '../core/enteredAs';
import { toFsmBooleanFormat } from '../core/RmaManager';
import { REQUEST_STATUS } from '../core/rmaConstants';
import { stampsOf } from '../core/stamps';
import type { NewRmaState } from '../NewRma/slice';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import { desiredDelivery } from './desiredDelivery';
import { columnsOf } from './lineColumns';
import type { DeliveryAddress } from './lookups';

/** What the rows of one order share. */
export interface Origin {
  readonly requestId: string;
  readonly personId: string;
  readonly now: string;
}

/** The column of `request` that holds each field of the header. By these an order is written, and made again. */
export const HEADER = { po: 'po', customerRef: 'cross_reference', problemDescription: 'cust_prob_descr' } as const;

export const requestRow = ({ inputs }: Pick<NewRmaState, 'inputs'>, shipTo: DeliveryAddress, origin: Origin) => ({
  request_id: origin.requestId,
  req_status: REQUEST_STATUS.Pending,
  status: 'PD',
  place_id: inputs.placeId.value,
  address_id: String(shipTo.address_id ?? ''),
  po_required: toFsmBooleanFormat(inputs.poRequired.value),
  ...enteredAs(inputs, HEADER),
  ...stampsOf(origin),
  user_def22: newUuid(),
  internal_type: 'R',
});

export function lineRow(line: RmaLine, index: number, origin: Origin) {
  const desired = desiredDelivery(line);
  return {
    request_id: origin.requestId,
    ...columnsOf(line),
    request_line: index + 1,
    ...stampsOf(origin),
    return_type: line.NextBusinessDay ? 'NBD' : line.ReturnType,
    user_def22: newUuid(),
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
