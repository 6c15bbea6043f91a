import type { Person } from '../people';
import { Chance } from './chance';
import { CUSTOMERS, type Customer, HUBS } from './customers';
import { expectedDelivery } from './expectedDelivery';
import { PARTS, type Part } from './parts';
import type { Rows } from './rows';
import type { Row } from './sqlite';

type EventType = keyof typeof EVENT_TEXTS;

interface Situation {
  readonly status: string;
  /** Requests that the maker has not handled yet. */
  readonly events?: readonly EventType[];
  readonly isShipped?: boolean;
  readonly isReceived?: boolean;
  /** Whether the maker still checks if the parts may leave the country. */
  readonly isHeld?: boolean;
  /** Why the user's last request was refused. */
  readonly refusal?: string;
}

const EVENT_TEXTS = { WCHANGE: 'Warning Change', WCANCEL: 'Warning Cancel', WPICKUP: 'Waiting Pickup' };

/** A user's RMAs go through these in turn, so that every situation occurs. */
const SITUATIONS: readonly Situation[] = [
  { status: 'OPEN' },
  { status: 'OPEN', isShipped: true },
  { status: 'PENDING' },
  { status: 'OPEN', events: ['WCHANGE'] },
  { status: 'OPEN', events: ['WPICKUP'], isShipped: true },
  { status: 'OPEN', isShipped: true, isReceived: true },
  { status: 'PICK-UP PENDING', events: ['WPICKUP'], isShipped: true },
  { status: 'OPEN', events: ['WCANCEL'] },
  { status: 'CHANGE PENDING', events: ['WCHANGE'] },
  { status: 'CANCEL PENDING', events: ['WCANCEL'] },
  { status: 'DELETED' },
  { status: 'OPEN' },
  { status: 'OPEN', isHeld: true },
  { status: 'PENDING', refusal: 'No contract of this place covers the part any more' },
  { status: 'OPEN', events: ['WCHANGE', 'WPICKUP'], isShipped: true },
  { status: 'OPEN', isShipped: true, refusal: 'This RMA is already on its way' },
  { status: 'OPEN' },
];

const PROBLEMS = [
  'Unit does not start after a power cut.',
  'Alarm "temperature too high" although the fans turn.',
  'No traffic on two of four ports since the last storm.',
  'Restarts about once an hour.',
  'Connector is broken, the unit itself seems fine.',
  'Found faulty while it was installed.',
  'The unit lost its connection three times in the night of the storm and came back each time after about ten minutes, ' +
    'until it stayed away. On site all lights were off. Neither another cable nor another fuse helped; with the spare ' +
    'unit from the car everything works. There was water in the cabinet, so please look for corrosion at the lower ' +
    'connectors, too. The cabinet has been dried and sealed since.',
];

/** The last carrier has no page to follow a shipment on. */
const CARRIERS = ['FEDEX', 'DHL EXPRESS', 'COURIER'];
/** From this line on, each line of an RMA is about several units. */
const BULK_LINE = 3;

const RETURNED_PARTS = PARTS.filter(({ isWithdrawn, terms }) => !isWithdrawn && terms.reason !== 'STOP');
const DAY = 24 * 60 * 60 * 1000;

/** The number by which the rows name a user. Phones only know the signum. */
export const personIdOf = (signum: string): string => new Chance(`${signum} as a person`).digits(6);

/** A colleague of the user has ordered one RMA in five. */
export const COLLEAGUE = 'COLLEAGUE';

interface Given {
  readonly person: Person;
  readonly today: Date;
  readonly count: number;
  readonly chance: Chance;
}

/** Adds the RMAs of one user's database, oldest first, with everything that belongs to them. */
export function rmaRows(rows: Rows, { person, today, count, chance }: Given): void {
  // RMA numbers are compared as texts, so all must have the same length.
  const firstNumber = (400 + chance.below(500)) * 1_000_000;
  const after = (days: number, hour: number) => new Date(today.getTime() + days * DAY + hour * 3_600_000).toISOString();

  let sequence = 0;
  for (let index = 0; index < count; index++) {
    const situation = SITUATIONS[index % SITUATIONS.length] as Situation;
    const customer = chance.oneOf(CUSTOMERS);
    const creator = personIdOf(index % 5 === 4 ? COLLEAGUE : person.signum);
    // Every second RMA was ordered at a desk. Only phones give their rows a correlation id, and only they show refusals.
    const isFromPhone = index % 2 === 0 || situation.refusal;
    const correlationId = () => (isFromPhone ? chance.uuid() : null);
    const age = Math.ceil(((count - index) / count) * 60);
    const created = after(-age, 7 + chance.below(9));
    const stamps = { created_by: creator, created_dttm: created, modified_by: creator, modified_dttm: created };
    const request_id = String(firstNumber + index + 1);
    const contact = chance.oneOf(customer.contacts);

    rows.add('request', {
      request_id,
      req_status: situation.status,
      status: situation.status === 'PENDING' ? 'PD' : 'OP',
      place_id: customer.placeId,
      address_id: addressId(customer, chance.below(3) === 0 ? 'SHIP_TO' : 'DEFAULT'),
      po_required: customer.poRequired ? 'Y' : 'N',
      po: customer.poRequired ? (customer.blanketPo ?? null) : null,
      cross_reference: `${customer.country}-${chance.digits(5)}`,
      cust_prob_descr: chance.oneOf(PROBLEMS),
      cust_error_status: situation.refusal ? 'DispatcherError' : null,
      cust_error_message: situation.refusal ?? null,
      internal_type: 'R',
      user_def7: situation.isHeld ? 'H' : null,
      user_def22: correlationId(),
      ...stamps,
    });
    rows.add('request_contact', {
      request_id,
      first_name: contact[0],
      last_name: contact[1],
      email_address: emailOf(contact),
      phone: phoneOf(contact),
      user_def22: correlationId(),
    });

    const lines = 1 + chance.below(4);
    // Some returns are late, some are due today, and most are due in the next weeks.
    const due = after(((index * 7) % 41) - 7, 15);
    for (let number = 1; number <= lines; number++) {
      const part = chance.oneOf(RETURNED_PARTS);
      const units = progress(situation, number);
      const isSent = units.qty_shipped === units.qty_authorized;
      // Some new units are late, some come today, and most come in the next days.
      const arrival = isSent ? 1 - age + Math.ceil(part.terms.hours / 24) : ((index * 5 + number) % 12) - 2;
      rows.add('request_line', {
        request_id,
        request_line: number,
        ...lineTerms(part, customer, after(arrival, 12), chance),
        user_def22: correlationId(),
        ...units,
        ...(number >= BULK_LINE && { user_def9: null }),
        schedule_due_dttm: due,
        ...stamps,
      });
    }

    for (const event_type of situation.events ?? []) {
      sequence += 1;
      rows.add('request_event', {
        sequence,
        request_id,
        event_type,
        event_dttm: created,
        description: EVENT_TEXTS[event_type],
        user_def1: null,
        user_def22: correlationId(),
        ...stamps,
      });
      if (event_type === 'WPICKUP') {
        const user_def22 = correlationId();
        rows.add('tolva_rma_pickup', { request_id, sequence, ...pickUp(customer, chance), user_def22, ...stamps });
      }
    }
    if (situation.isShipped) {
      const ship_via = CARRIERS[index % CARRIERS.length] ?? '';
      rows.add('shipment', { request_id, ship_via, way_bill: chance.digits(12), inventory_adjusted: 'Y' });
    }
    if (situation.isReceived) rows.add('receiving', { request_id, inventory_adjusted: 'Y' });
  }
}

export function addressId({ placeId }: Pick<Customer, 'placeId'>, type: 'DEFAULT' | 'SHIP_TO'): number {
  const index = [...CUSTOMERS, ...HUBS].findIndex((place) => place.placeId === placeId);
  return 1000 + index * 10 + (type === 'DEFAULT' ? 0 : 1);
}

/** The warehouse that sends replacements to this country. */
export const hubOf = (country: string) => (['US', 'CA', 'BR'].includes(country) ? HUBS[1] : HUBS[0]).placeId;

type Contact = Customer['contacts'][number];
const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[^a-z]/gi, '')
    .toLowerCase();
export const emailOf = ([first, last]: Contact) => `${plain(first)}.${plain(last)}@example.com`;
export const phoneOf = ([first, last]: Contact) =>
  `+1 555 01${String((first.length * 17 + last.length * 5) % 100).padStart(2, '0')}`;

function lineTerms({ partId, modelId, terms }: Part, customer: Customer, arrival: string, chance: Chance): Row {
  const window = terms.hasDeliveryWindow ? String(8 + chance.below(9)) : null;
  return {
    item_id_to_rcv: partId,
    item_id_to_shp: `${modelId}/03`,
    place_id_to_shp: hubOf(customer.country),
    usable: 'N',
    return_reason: terms.reason,
    return_type: terms.type,
    user_def2: chance.below(2) ? `SITE-${chance.digits(4)}` : null,
    user_def3: null,
    user_def4: customer.allowsExpedite && chance.below(4) === 0 ? 'Y' : 'N',
    user_def9: `K${chance.digits(9)}`,
    user_def19: window,
    user_def20: window,
    user_def21: terms.hasWaitService ? 'Y' : 'N',
    user_def23: customer.leastTicket ? `INC${chance.digits(customer.leastTicket)}` : null,
    user_def24: customer.asksSiteId ? `S-${chance.digits(3)}` : null,
    user_def_num1: 50 * (1 + chance.below(60)),
    schedule_ship_dttm: expectedDelivery(arrival, window ?? '', customer.placeId),
  };
}

/** A line with a serial number stands for one unit. Of a received RMA only the first line has come back. */
function progress({ status, isShipped, isReceived, isHeld }: Situation, number: number): Row {
  const isBulk = number >= BULK_LINE;
  return {
    status: status === 'DELETED' ? 'CL' : status === 'PENDING' || isHeld ? 'HR' : 'OP',
    qty_authorized: isBulk ? 4 : 1,
    // The last one is sent later.
    qty_shipped: isShipped ? (isBulk ? 3 : 1) : 0,
    qty_received: isReceived && (isBulk || number === 1) ? 1 : 0,
  };
}

function pickUp(customer: Customer, chance: Chance): Row {
  const contact = chance.oneOf(customer.contacts);
  return {
    name: customer.name,
    address: customer.street,
    second_address: customer.district ?? null,
    zippost: customer.zip,
    city: customer.city,
    state_prov: customer.state ?? null,
    country: customer.country,
    attention: contact.join(' '),
    phone: phoneOf(contact),
    email: emailOf(contact),
    pkg_count: '1',
    pkg_type: 'BIG',
    pkg_total_wgt: String(5 + chance.below(40)),
    pkg_unit_of_meas_w: 'KG',
    pkg_cubic: '0.2',
    pkg_unit_of_meas_v: 'M3',
  };
}
