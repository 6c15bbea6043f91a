import { replace } from '../changes';
import type { Row } from '../sqlite';
import { type Frame, type Given, type Operation, orNothing, record, stampsOf, text } from './operation';
import { findOrderedRma, nextSequence } from './orderedRma';

/** The columns for the fields of the operation. */
const COLUMNS: Readonly<Record<string, string>> = {
  name: 'name',
  address: 'address',
  secondAddress: 'second_address',
  thirdAddress: 'third_address',
  fourthAddress: 'fourth_address',
  zippost: 'zippost',
  city: 'city',
  stateProv: 'state_prov',
  country: 'country',
  attention: 'attention',
  phone: 'phone',
  email: 'email',
  puAccountNo: 'pu_account_no',
  terms: 'terms',
  reference: 'reference',
  waybill: 'waybill',
  pkgCount: 'pkg_count',
  pkgType: 'pkg_type',
  pkgTotalWgt: 'pkg_total_wgt',
  pkgUnitOfMeasW: 'pkg_unit_of_meas_w',
  pkgCubic: 'pkg_cubic',
  pkgUnitOfMeasV: 'pkg_unit_of_meas_v',
  text: 'text',
};

const NEEDED = {
  name: 'a name',
  address: 'an address',
  attention: 'a contact',
  phone: 'a phone number',
  email: 'an e-mail address',
};

const rmasOf = ({ content }: Frame): readonly Given[] => {
  const { rmas } = record(content);
  return Array.isArray(rmas) ? rmas.map(record) : [];
};

/** Orders the pick-up of the units of several RMAs. If one cannot be picked up, none is. */
export const requestPickUp: Operation = {
  name: 'request a pick-up',
  decide: async (frame, master, personId) => {
    const content = record(frame.content);
    const rmas = rmasOf(frame);
    if (rmas.length === 0 || !rmas.every(({ correlationId }) => text(correlationId))) {
      return { refusal: 'The pick-up names no RMA' };
    }
    for (const [name, what] of Object.entries(NEEDED)) {
      if (!text(content[name]).trim()) return { refusal: `The pick-up needs ${what}` };
    }

    const place: Row = Object.fromEntries(
      Object.entries(COLUMNS).map(([name, column]) => [column, orNothing(content[name])]),
    );
    const stamps = stampsOf(frame, personId);
    const changes: string[] = [];
    let sequence = await nextSequence(master);
    for (const { requestId, correlationId } of rmas) {
      const rma = await findOrderedRma(master, personId, text(requestId));
      if ('refusal' in rma) return rma;
      const { request_id, place_id, takesPickUps, hasPickUp } = rma;
      if (hasPickUp) return { refusal: `The pick-up of RMA ${request_id} is already requested` };
      if (!takesPickUps) return { refusal: `Returns of ${place_id} are collected by a schedule` };
      const key = { user_def22: text(correlationId) };
      const event = {
        sequence,
        request_id,
        event_type: 'WPICKUP',
        event_dttm: stamps.created_dttm,
        description: 'Waiting Pickup',
        user_def1: null,
        ...stamps,
      };
      changes.push(
        ...replace('request_event', key, event),
        ...replace('tolva_rma_pickup', key, { request_id, sequence, ...place, ...stamps }),
      );
      sequence += 1;
    }
    return { changes };
  },
};
