/**
 * The tables of a module database, as the phones know them, and what their columns mean. A numbered column means
 * something else in each table. Flags are Y or N, times are ISO 8601 in UTC, and codes are the server's own.
 *
 * Two things mean the same wherever they stand: `created_by` to `modified_dttm` say who wrote the row, and when.
 * `user_def22` is the number that the phone gave the row: the server keeps it, and its answer finds the row by it. Rows
 * that no phone has made have none.
 *
 * There are no indexes: phones add those that they need. They leave out columns when they add rows, so no column
 * requires a value. Columns that phones search by number are declared as numbers: phones pass it as a text or as a
 * number, and only a declared column treats both alike.
 */
export const BUSINESS_TABLES = `
-- An RMA.
CREATE TABLE request (
  request_id TEXT, -- its number; negative while only the phone knows the RMA
  req_status TEXT, -- OPEN, PENDING, DELETED, or what waits for the maker: CHANGE, CANCEL or PICK-UP PENDING
  status TEXT, -- a short code beside it: PD on a new RMA
  place_id TEXT, -- the customer's place that it belongs to
  address_id INTEGER, -- where the replacement goes
  po_required TEXT, po TEXT, -- whether a purchase order is asked for (Y or N), and its number
  cross_reference TEXT, -- what the customer calls it
  cust_prob_descr TEXT, -- what the customer says of the fault
  cust_error_status TEXT, cust_error_message TEXT, -- why the server refused the last change; it shows as ERROR
  internal_type TEXT, -- R on every RMA
  user_def7 TEXT, user_def9 TEXT, -- two reviews, A when passed: the RMA waits for the second only after the first
  user_def22 TEXT,
  created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT
);

-- One kind of unit within an RMA.
CREATE TABLE request_line (
  request_id TEXT, request_line INTEGER, -- the RMA, and the line's place in it, from 1
  item_id_to_rcv TEXT, item_id_to_shp TEXT, -- the faulty part, and the one that is sent for it
  place_id_to_shp TEXT, -- the warehouse that sends it
  qty_authorized INTEGER, qty_shipped INTEGER, qty_received INTEGER, -- how many were ordered, sent and have come back
  status TEXT, -- OP and HR are open
  usable TEXT, -- Y when the returned unit is a good one
  return_reason TEXT, return_type TEXT, -- the kind of service and of delivery, by their codes
  schedule_due_dttm TEXT, schedule_ship_dttm TEXT, -- when the faulty unit is due, and when the replacement arrives
  syncid TEXT, -- PENDING while a change of the line waits for the server
  user_def2 TEXT, user_def3 TEXT, -- the customer's two references
  user_def4 TEXT, -- Y when it must come overnight
  user_def9 TEXT, -- the faulty unit's serial number
  user_def19 TEXT, user_def20 TEXT, -- the hour of delivery that was asked for, and the one that was agreed
  user_def21 TEXT, -- Y when the driver waits for the faulty unit
  user_def22 TEXT,
  user_def23 TEXT, -- the number of the customer's ticket
  user_def24 TEXT, -- the site that the unit was taken from
  user_def_num1 NUMERIC, -- the value for the customs
  user_def_dttm1 TEXT, -- the day of delivery that the customer wished for
  cust_error_status TEXT, cust_error_message TEXT, -- why the server refused the last change
  created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT
);

-- Whom to ask about an RMA.
CREATE TABLE request_contact (
  request_id TEXT, -- the RMA
  first_name TEXT, last_name TEXT, email_address TEXT, phone TEXT, -- the person
  user_def22 TEXT
);

-- What happened to an RMA, or was asked for.
CREATE TABLE request_event (
  sequence INTEGER, -- negative while the server has not taken the event over
  request_id TEXT, -- the RMA
  event_type TEXT, -- WCHANGE, WCANCEL, WPICKUP; WPICKUP_LOCAL from a phone
  event_dttm TEXT, description TEXT, -- when it was, and in words
  user_def1 TEXT, -- QTRVMOSL on what a phone has written
  user_def22 TEXT,
  created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT
);

-- Who fetches the faulty units of an RMA, and where.
CREATE TABLE tolva_rma_pickup (
  request_id TEXT, sequence INTEGER, -- the RMA, and the number of the pick-up
  name TEXT, -- the place
  address TEXT, second_address TEXT, third_address TEXT, fourth_address TEXT, -- the street, in up to four lines
  zippost TEXT, city TEXT, state_prov TEXT, country TEXT, -- where that is
  attention TEXT, phone TEXT, email TEXT, -- whom the driver asks for
  -- the account with the carrier, who pays, the purchase order and the waybill
  pu_account_no TEXT, terms TEXT, reference TEXT, waybill TEXT,
  pkg_count TEXT, pkg_type TEXT, -- how many packages, and of what kind
  pkg_total_wgt TEXT, pkg_unit_of_meas_w TEXT, -- their weight and its unit
  pkg_cubic TEXT, pkg_unit_of_meas_v TEXT, -- their volume and its unit
  text TEXT, -- what else the driver should know
  created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT,
  user_def22 TEXT
);

-- A postal address.
CREATE TABLE address (
  address_id INTEGER, -- negative while only the phone knows it
  name TEXT, address_type TEXT, -- who lives there, and what it serves for
  address TEXT, second_address TEXT, third_address TEXT, fourth_address TEXT, -- the street, in up to four lines
  zippost TEXT, city TEXT, country TEXT, state_prov TEXT, -- where that is
  active TEXT DEFAULT 'Y', -- N hides it from the search
  user_def22 TEXT,
  created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT
);

-- What an address serves a place for.
CREATE TABLE place_address (
  place_id TEXT, address_id INTEGER, -- the place and the address
  address_type TEXT, -- DEFAULT is the main one; SHIP_TO, HOP, RVP, WILL_CALL, PICKUP
  user_def22 TEXT,
  created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT
);

-- A person who can be asked.
CREATE TABLE contact (
  contact_sequence INTEGER PRIMARY KEY, -- the person's number
  first_name TEXT, last_name TEXT, phone TEXT, email_address TEXT, -- the person
  created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT
);

-- The place that somebody is to be asked for.
CREATE TABLE place_contact (
  contact_sequence INTEGER, place_id TEXT, -- the person and the place
  created_by TEXT, created_dttm TEXT,
  bill_to_contact TEXT, role_type TEXT, ship_to_contact TEXT -- what for: a phone writes N, PRIMARY, N
);

-- A customer's site or warehouse, or one of the maker's.
CREATE TABLE place (
  place_id TEXT, name TEXT, global_name TEXT, -- its number, its name, and what its customer is called in all countries
  status TEXT, -- ACTIVE, or nothing can be ordered there
  -- whether an order needs a purchase order (Y or N), and the one that serves for all
  po_required TEXT, blanket_po TEXT,
  user_def7 TEXT, -- Y when the fault survey must be answered
  user_def_num4 NUMERIC, -- how long the description of a fault must be
  user_def_dttm1 TEXT, -- until when an order is delivered on the next business day
  send_mailers TEXT, place_group TEXT, -- N with NONE, SCHEDULED or nothing: no pick-ups there
  time_zone TEXT -- in which its days and hours are meant
);

-- What to know before ordering for a place.
CREATE TABLE place_note (
  place_id TEXT, note TEXT -- the place and the note
);

-- For which places somebody may order.
CREATE TABLE person_place (
  person_id TEXT, place_id TEXT, -- the person and the place
  place_relationship TEXT -- PORTAL_PLACE; DEF_PORTAL_PLACE is offered first
);

-- A user.
CREATE TABLE person (
  person_id TEXT, sso_user_id TEXT, -- the number that the rows name, and the signum
  first_name TEXT, last_name TEXT, email_address TEXT, phone TEXT, -- the person
  phy_svc_grp_a TEXT -- the region
);

-- The countries by their codes.
CREATE TABLE country (
  country TEXT, description TEXT -- the code and the name
);

-- Their states and provinces.
CREATE TABLE state_prov (
  country TEXT, state_prov TEXT, description TEXT -- the codes and the name
);

-- A kind of unit.
CREATE TABLE part (
  part_id TEXT, internal_descriptn TEXT, -- its number, and what it is
  part_category TEXT, model_id TEXT, -- what it belongs to
  techlink TEXT, part_status TEXT, inventory_code TEXT -- whether it can be ordered: Y, not PA, and not NO with IA
);

-- How many of a part are spoken for.
CREATE TABLE part_need (
  part_id TEXT, -- the part
  quantity_allocated INTEGER, quantity_backord INTEGER, quantity_shipped INTEGER -- set aside, missing, and on their way
);

-- What was sent for an RMA.
CREATE TABLE shipment (
  request_id TEXT, ship_via TEXT, way_bill TEXT, -- the RMA, the carrier and the waybill
  inventory_adjusted TEXT -- Y once it has left
);

-- What has come back for an RMA.
CREATE TABLE receiving (
  request_id TEXT, -- the RMA
  inventory_adjusted TEXT -- Y once it has arrived
);

-- What a customer has agreed on.
CREATE TABLE contract (
  contract_id TEXT, -- its number
  user_def18 TEXT, -- Y when each line asks for the site
  user_def19 TEXT, -- Y when an hour of delivery can be chosen
  user_def_num3 NUMERIC -- how long the number of the customer's ticket must be
);

-- The choices of some lists.
CREATE TABLE global_code_table (
  -- the list, a choice, its place, and what the user reads
  code_name TEXT, code_value TEXT, sequence INTEGER, description TEXT
);

-- Which contract holds for a place.
CREATE TABLE tolva_csul_places (
  childplaceid TEXT, childcontractid TEXT, parentcontract TEXT -- the place, its contract, and the one above that
);

-- What a contract says of a part.
CREATE TABLE tolva_csul_parts (
  contract_id TEXT, part_id TEXT, -- the contract and the part
  return_reason TEXT, return_type TEXT, -- the kind of service and of delivery, by their codes
  tat NUMERIC, cust_cal TEXT, -- how long a replacement takes, and Y when the customer's calendar counts
  waitservice TEXT, deliverywindow TEXT, -- whether a driver waits, and whether an hour can be chosen
  part_note TEXT, -- what to know before ordering it
  min_part_rev TEXT -- its lowest revision, which is ordered in its place
);

-- Where an order may be expedited.
CREATE TABLE tolva_wexax_rr_preference_rule (
  place_id TEXT, allow_expedite TEXT -- the place, and Y or N
);

-- What the forms of a place begin with.
CREATE TABLE tolva_wexax_config_rule (
  place_id TEXT, -- the place
  enable_nbd_by_default TEXT, -- Y when delivery on the next business day is chosen already
  display_revisions_in_search TEXT -- Y when the part search shows revisions
);

-- Which lines become RMAs of their own.
CREATE TABLE tolva_multiple_rma (
  contract_id TEXT, return_type TEXT, split_rma TEXT -- the contract, the kind of delivery, and Y or N
);

CREATE VIEW sync_error_view AS
  SELECT request_id AS id, 'request' AS table_name, cust_error_status, cust_error_message FROM request
    WHERE (cust_error_status <> '' OR cust_error_message <> '') AND req_status IS NOT 'DELETED'
  UNION ALL
  SELECT request_id, 'request_line', cust_error_status, cust_error_message FROM request_line
    WHERE (cust_error_status <> '' OR cust_error_message <> '') AND NOT EXISTS
      (SELECT 1 FROM request WHERE request.request_id = request_line.request_id AND req_status = 'DELETED');
`;
