import { replace } from '../changes';
import { expectedDelivery } from '../expectedDelivery';
import { hubOf } from '../rmas';
import type { Row, SqliteFile } from '../sqlite';
import { settleAddress } from './deliveryAddress';
import { type Given, type Operation, orNothing, record, stampsOf, text } from './operation';

const HOUR = 60 * 60 * 1000;
const HOURS_TO_RETURN = 14 * 24;

interface Place {
  readonly place_id: string;
  readonly po_required: string;
  readonly country: string;
}

const findPlace = async (master: SqliteFile, personId: string, placeId: string): Promise<Place | undefined> => {
  const [place] = await master.all<Place>(
    `SELECT place.place_id, po_required, country FROM place
     JOIN person_place USING (place_id)
     JOIN place_address ON place_address.place_id = place.place_id AND place_address.address_type = 'DEFAULT'
     JOIN address USING (address_id)
     WHERE place.place_id = ? AND person_id = ? AND status = 'ACTIVE'`,
    [placeId, personId],
  );
  return place;
};

const coveredParts = async (master: SqliteFile, { place_id }: Place): Promise<ReadonlyMap<string, number>> => {
  const parts = await master.all<{ part_id: string; tat: number }>(
    `SELECT part_id, tat FROM tolva_csul_parts JOIN tolva_csul_places ON childcontractid = contract_id
     WHERE childplaceid = ? AND return_reason <> 'STOP'`,
    [place_id],
  );
  return new Map(parts.map(({ part_id, tat }) => [part_id, tat]));
};

const nextNumber = async (master: SqliteFile): Promise<string> => {
  const [last] = await master.all<{ number: number }>('SELECT max(CAST(request_id AS INTEGER)) AS number FROM request');
  return String((last?.number ?? 0) + 1);
};

const lineRow = (line: Given, { country, place_id }: Place, created: number, turnAround: number): Row => ({
  item_id_to_rcv: text(line.partId),
  item_id_to_shp: text(line.partId),
  place_id_to_shp: hubOf(country),
  qty_authorized: Number(line.quantity),
  qty_shipped: 0,
  qty_received: 0,
  status: 'OP',
  usable: 'N',
  return_reason: orNothing(line.returnReason),
  return_type: orNothing(line.returnType),
  schedule_due_dttm: new Date(created + HOURS_TO_RETURN * HOUR).toISOString(),
  schedule_ship_dttm: expectedDelivery(
    Date.parse(text(line.desiredDeliveryDate)) || created + turnAround * HOUR,
    text(line.deliveryWindow),
    place_id,
  ),
  user_def2: orNothing(line.reference1),
  user_def3: orNothing(line.reference2),
  user_def4: line.deliveryMethod === 'expedite' ? 'Y' : 'N',
  user_def9: orNothing(line.serialId),
  user_def19: orNothing(line.deliveryWindow),
  user_def20: orNothing(line.deliveryWindow),
  user_def21: line.waitService === 'Y' ? 'Y' : 'N',
  user_def23: orNothing(line.customerTicket),
  user_def24: orNothing(line.siteId),
  user_def_dttm1: orNothing(line.desiredDeliveryDate),
});

/** Gives the RMA its number and its lines their dates. Correlation ids tell which rows on the phone these are. */
const order: Operation['decide'] = async (frame, master, personId) => {
  const content = record(frame.content);
  const correlationId = text(content.correlationId);
  const contact = record(content.requestContact);
  const lines = (Array.isArray(content.requestLines) ? content.requestLines : []).map(record);
  const created = Date.parse(text(frame.created));
  const isComplete = [{ correlationId }, contact, ...lines].every((row) => text(row.correlationId));
  if (!isComplete || lines.length === 0 || Number.isNaN(created)) return { refusal: 'The order is incomplete' };

  const place = await findPlace(master, personId, text(content.placeId));
  if (!place) return { refusal: `You cannot order for the place ${text(content.placeId)}` };
  const covered = await coveredParts(master, place);
  for (const { partId, quantity } of lines) {
    if (!covered.has(text(partId))) return { refusal: `No contract of ${place.place_id} covers part ${text(partId)}` };
    if (!(Number(quantity) >= 1)) return { refusal: `The quantity of part ${text(partId)} is missing` };
  }

  const stamps = stampsOf(frame, personId);
  const request_id = await nextNumber(master);
  const address = await settleAddress(master, record(content.address), place.place_id, stamps);
  const request: Row = {
    request_id,
    req_status: 'OPEN',
    status: 'OP',
    place_id: place.place_id,
    address_id: address.id,
    po_required: place.po_required,
    po: orNothing(content.po),
    cross_reference: orNothing(content.customerRef),
    cust_prob_descr: orNothing(content.problemDescription),
    internal_type: 'R',
    ...stamps,
  };
  const requestContact: Row = {
    request_id,
    first_name: orNothing(contact.firstName),
    last_name: orNothing(contact.lastName),
    email_address: orNothing(contact.email),
    phone: orNothing(contact.phone),
  };
  return {
    changes: [
      ...address.changes,
      ...replace('request', { user_def22: correlationId }, request),
      ...lines.flatMap((line, index) => {
        const row = lineRow(line, place, created, covered.get(text(line.partId)) ?? 0);
        const values = { request_id, request_line: index + 1, ...row, ...stamps };
        return replace('request_line', { user_def22: text(line.correlationId) }, values);
      }),
      ...replace('request_contact', { user_def22: text(contact.correlationId) }, requestContact),
    ],
  };
};

/** A refused order stays on the phone. There the user can delete it, or correct it and send it again. */
export const createRma: Operation = { name: 'create an RMA', decide: order };
