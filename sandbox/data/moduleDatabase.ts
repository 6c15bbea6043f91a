import type { Person } from '../people';
import { Chance } from './chance';
import { CODES, COUNTRIES, CUSTOMERS, type Customer, HUBS, STATES } from './customers';
import { PARTS } from './parts';
import { addressId, COLLEAGUE, emailOf, personIdOf, phoneOf, rmaRows } from './rmas';
import { Rows } from './rows';
import { BUSINESS_TABLES } from './schema';
import type { SqliteFile } from './sqlite';

export interface Content {
  /** How many RMAs it gets. Each takes about 1.5 kB. */
  readonly rmas?: number;
  /** Due dates are counted from this day. */
  readonly today?: Date;
}

/** Enough RMAs to scroll, but few enough that nobody waits long for them. */
const USUAL_RMAS = 60;

const flag = (value: boolean | undefined) => (value ? 'Y' : 'N');
const contractOf = ({ placeId }: Customer) => `C-${placeId}`;

/** Makes the tables and fills them for one user, who gets the same data each time. */
export async function fillModuleDatabase(
  file: SqliteFile,
  person: Person,
  { rmas = USUAL_RMAS, today = new Date(new Date().setUTCHours(0, 0, 0, 0)) }: Content = {},
): Promise<void> {
  const chance = new Chance(person.signum);
  const rows = new Rows();
  addPeople(rows, person, chance);
  addCustomers(rows, chance, today.toISOString());
  addContracts(rows, chance);
  addCodes(rows);
  rmaRows(rows, { person, today, count: rmas, chance });
  await file.transaction(async () => {
    await file.script(BUSINESS_TABLES);
    await rows.storeIn(file);
  });
}

function addPeople(rows: Rows, person: Person, chance: Chance) {
  const region = { phy_svc_grp_a: 'EMEA' };
  rows.add('person', {
    person_id: personIdOf(person.signum),
    sso_user_id: person.signum,
    first_name: person.firstName,
    last_name: person.lastName,
    email_address: person.email,
    phone: person.phone,
    ...region,
  });
  rows.add('person', {
    person_id: personIdOf(COLLEAGUE),
    sso_user_id: COLLEAGUE,
    first_name: 'Robin',
    last_name: 'Colleague',
    email_address: 'robin.colleague@example.com',
    phone: '+1 555 0199',
    ...region,
  });
  const home = chance.oneOf(CUSTOMERS);
  for (const customer of CUSTOMERS) {
    const place_relationship = customer === home ? 'DEF_PORTAL_PLACE' : 'PORTAL_PLACE';
    rows.add('person_place', { person_id: personIdOf(person.signum), place_id: customer.placeId, place_relationship });
  }
}

function addCustomers(rows: Rows, chance: Chance, now: string) {
  const stamps = { created_by: 'SYSTEM', created_dttm: now, modified_by: 'SYSTEM', modified_dttm: now };

  const addAddress = (place: (typeof HUBS)[number] | Customer, type: 'DEFAULT' | 'SHIP_TO', street: string) => {
    const address_id = addressId(place, type);
    rows.add('address', {
      address_id,
      name: place.name,
      address_type: type,
      address: street,
      second_address: type === 'DEFAULT' && 'district' in place ? (place.district ?? null) : null,
      zippost: place.zip,
      city: place.city,
      country: place.country,
      state_prov: 'state' in place ? (place.state ?? null) : null,
      active: 'Y',
      user_def22: chance.uuid(),
      ...stamps,
    });
    const link = { place_id: place.placeId, address_id, address_type: type, user_def22: chance.uuid() };
    rows.add('place_address', { ...link, ...stamps });
  };

  let sequence = 0;
  for (const customer of CUSTOMERS) {
    rows.add('place', {
      place_id: customer.placeId,
      name: customer.name,
      global_name: customer.globalName,
      status: 'ACTIVE',
      po_required: flag(customer.poRequired),
      blanket_po: customer.blanketPo ?? null,
      user_def7: flag(customer.needsSurvey),
      user_def_num4: customer.leastDescription ?? null,
      user_def_dttm1: `${now.slice(0, 10)}T10:30:00.000Z`,
      send_mailers: flag(!customer.takesNoPickUps),
      place_group: customer.takesNoPickUps ? 'SCHEDULED' : 'ON DEMAND',
      time_zone: customer.timeZone,
    });
    addAddress(customer, 'DEFAULT', customer.street);
    addAddress(customer, 'SHIP_TO', customer.depot);
    if (customer.note) rows.add('place_note', { place_id: customer.placeId, note: customer.note });
    for (const contact of customer.contacts) {
      sequence += 1;
      const [first_name, last_name] = contact;
      const reach = { phone: phoneOf(contact), email_address: emailOf(contact) };
      rows.add('contact', { contact_sequence: sequence, first_name, last_name, ...reach, ...stamps });
      rows.add('place_contact', {
        contact_sequence: sequence,
        place_id: customer.placeId,
        created_by: 'SYSTEM',
        created_dttm: now,
        bill_to_contact: 'N',
        role_type: 'PRIMARY',
        ship_to_contact: 'N',
      });
    }
  }
  for (const hub of HUBS) {
    rows.add('place', { place_id: hub.placeId, name: hub.name, global_name: hub.name, status: 'ACTIVE' });
    rows.add('person_place', {
      person_id: personIdOf(COLLEAGUE),
      place_id: hub.placeId,
      place_relationship: 'PORTAL_PLACE',
    });
    addAddress(hub, 'DEFAULT', hub.street);
  }
}

function addContracts(rows: Rows, chance: Chance) {
  for (const part of PARTS) {
    rows.add('part', {
      part_id: part.partId,
      internal_descriptn: part.description,
      part_category: part.category,
      model_id: part.modelId,
      techlink: 'Y',
      part_status: part.isWithdrawn ? 'PA' : 'OK',
      inventory_code: null,
    });
    rows.add('part_need', {
      part_id: part.partId,
      quantity_allocated: chance.below(3),
      quantity_backord: chance.below(2) * 4,
      quantity_shipped: chance.below(5),
    });
  }

  for (const customer of CUSTOMERS) {
    const contract_id = contractOf(customer);
    const place_id = customer.placeId;
    rows.add('contract', {
      contract_id,
      user_def18: flag(customer.asksSiteId),
      user_def19: flag(customer.hasTimedDelivery),
      user_def_num3: customer.leastTicket ?? null,
    });
    rows.add('tolva_csul_places', {
      childplaceid: place_id,
      childcontractid: contract_id,
      parentcontract: contract_id,
    });
    rows.add('tolva_wexax_rr_preference_rule', { place_id, allow_expedite: flag(customer.allowsExpedite) });
    rows.add('tolva_wexax_config_rule', {
      place_id,
      enable_nbd_by_default: flag(customer.nextBusinessDayByDefault),
      display_revisions_in_search: flag(customer.searchesLowestRevision),
    });
    rows.add('tolva_multiple_rma', { contract_id, return_type: 'STD', split_rma: customer.splitRma });

    for (const { partId, lowestRevision, terms } of PARTS) {
      rows.add('tolva_csul_parts', {
        contract_id,
        part_id: partId,
        return_reason: terms.reason,
        return_type: terms.type,
        tat: terms.hours,
        cust_cal: flag(customer.nextBusinessDayByDefault),
        waitservice: flag(terms.hasWaitService),
        deliverywindow: flag(terms.hasDeliveryWindow),
        part_note: terms.note ?? null,
        min_part_rev: lowestRevision,
      });
    }
  }
}

function addCodes(rows: Rows) {
  for (const [country, description] of Object.entries(COUNTRIES)) rows.add('country', { country, description });
  for (const [country, state_prov, description] of STATES) rows.add('state_prov', { country, state_prov, description });
  for (const [code_name, codes] of Object.entries(CODES)) {
    for (const [index, [code_value, description]] of codes.entries()) {
      rows.add('global_code_table', { code_name, code_value, sequence: index + 1, description });
    }
  }
}
