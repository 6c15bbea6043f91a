/**
 * The tables of a module database, as the phones know them.
 *
 * Phones leave columns out when they add rows, so no column demands a value. What they look up by number is declared
 * as a number: they bind it as text or as a number, and only a declared column makes the two equal.
 */
export const BUSINESS_TABLES = `
CREATE TABLE request (
  request_id TEXT, req_status TEXT, status TEXT, place_id TEXT, address_id INTEGER, po_required TEXT, po TEXT,
  cross_reference TEXT, cust_prob_descr TEXT, cust_error_status TEXT, cust_error_message TEXT, internal_type TEXT,
  user_def7 TEXT, user_def9 TEXT, user_def22 TEXT,
  created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT
);
CREATE INDEX request_by_id ON request (request_id);
CREATE INDEX request_by_correlation ON request (user_def22);
CREATE INDEX request_by_creator ON request (created_by);

CREATE TABLE request_line (
  request_id TEXT, request_line INTEGER, item_id_to_rcv TEXT, item_id_to_shp TEXT, place_id_to_shp TEXT,
  qty_authorized INTEGER, qty_shipped INTEGER, qty_received INTEGER, status TEXT, usable TEXT, return_reason TEXT,
  return_type TEXT, schedule_due_dttm TEXT, schedule_ship_dttm TEXT, syncid TEXT, user_def2 TEXT, user_def3 TEXT,
  user_def4 TEXT, user_def9 TEXT, user_def19 TEXT, user_def20 TEXT, user_def21 TEXT, user_def22 TEXT, user_def23 TEXT,
  user_def24 TEXT, user_def_num1 NUMERIC, user_def_dttm1 TEXT, cust_error_status TEXT, cust_error_message TEXT,
  created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT
);
CREATE INDEX request_line_by_due ON request_line (request_id, schedule_due_dttm);
CREATE INDEX request_line_by_correlation ON request_line (user_def22);

CREATE TABLE request_contact (
  request_id TEXT, first_name TEXT, last_name TEXT, email_address TEXT, phone TEXT, user_def22 TEXT
);
CREATE INDEX request_contact_by_request ON request_contact (request_id);
CREATE INDEX request_contact_by_correlation ON request_contact (user_def22);

CREATE TABLE request_event (
  sequence INTEGER, request_id TEXT, event_type TEXT, event_dttm TEXT, description TEXT, user_def1 TEXT,
  user_def22 TEXT, created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT
);
CREATE INDEX request_event_by_time ON request_event (request_id, event_dttm);
CREATE INDEX request_event_by_correlation ON request_event (user_def22);

CREATE TABLE tolva_rma_pickup (
  request_id TEXT, sequence INTEGER, name TEXT, address TEXT, second_address TEXT, third_address TEXT,
  fourth_address TEXT, zippost TEXT, city TEXT, state_prov TEXT, country TEXT, attention TEXT, phone TEXT, email TEXT,
  pu_account_no TEXT, terms TEXT, reference TEXT, waybill TEXT, pkg_count TEXT, pkg_type TEXT, pkg_total_wgt TEXT,
  pkg_unit_of_meas_w TEXT, pkg_cubic TEXT, pkg_unit_of_meas_v TEXT, text TEXT,
  created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT, user_def22 TEXT
);
CREATE INDEX tolva_rma_pickup_by_request ON tolva_rma_pickup (request_id);

CREATE TABLE address (
  address_id INTEGER, name TEXT, address_type TEXT, address TEXT, second_address TEXT, third_address TEXT,
  fourth_address TEXT, zippost TEXT, city TEXT, country TEXT, state_prov TEXT, active TEXT DEFAULT 'Y',
  user_def22 TEXT, created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT
);
CREATE INDEX address_by_id ON address (address_id);

CREATE TABLE place_address (
  place_id TEXT, address_id INTEGER, address_type TEXT, user_def22 TEXT,
  created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT
);
CREATE INDEX place_address_by_place ON place_address (place_id);

CREATE TABLE contact (
  contact_sequence INTEGER PRIMARY KEY, first_name TEXT, last_name TEXT, phone TEXT, email_address TEXT,
  created_by TEXT, created_dttm TEXT, modified_by TEXT, modified_dttm TEXT
);
CREATE TABLE place_contact (
  contact_sequence INTEGER, place_id TEXT, created_by TEXT, created_dttm TEXT, bill_to_contact TEXT, role_type TEXT,
  ship_to_contact TEXT
);

CREATE TABLE place (
  place_id TEXT, name TEXT, global_name TEXT, status TEXT, po_required TEXT, blanket_po TEXT, user_def7 TEXT,
  user_def_num4 NUMERIC, user_def_dttm1 TEXT, send_mailers TEXT, place_group TEXT, time_zone TEXT
);
CREATE INDEX place_by_id ON place (place_id);
CREATE TABLE place_note (place_id TEXT, note TEXT);
CREATE TABLE person_place (person_id TEXT, place_id TEXT, place_relationship TEXT);
CREATE TABLE person (
  person_id TEXT, sso_user_id TEXT, first_name TEXT, last_name TEXT, email_address TEXT, phone TEXT, phy_svc_grp_a TEXT
);
CREATE TABLE country (country TEXT, description TEXT);
CREATE TABLE state_prov (country TEXT, state_prov TEXT, description TEXT);

CREATE TABLE part (
  part_id TEXT, internal_descriptn TEXT, part_category TEXT, model_id TEXT, techlink TEXT, part_status TEXT,
  inventory_code TEXT
);
CREATE INDEX part_by_id ON part (part_id);
CREATE TABLE part_need (
  part_id TEXT, quantity_allocated INTEGER, quantity_backord INTEGER, quantity_shipped INTEGER
);
CREATE INDEX part_need_by_part ON part_need (part_id);

CREATE TABLE shipment (request_id TEXT, ship_via TEXT, way_bill TEXT, inventory_adjusted TEXT);
CREATE INDEX shipment_by_request ON shipment (request_id);
CREATE TABLE receiving (request_id TEXT, inventory_adjusted TEXT);
CREATE INDEX receiving_by_request ON receiving (request_id);

CREATE TABLE contract (contract_id TEXT, user_def18 TEXT, user_def19 TEXT, user_def_num3 NUMERIC);
CREATE TABLE global_code_table (code_name TEXT, code_value TEXT, sequence INTEGER, description TEXT);
CREATE TABLE tolva_csul_places (childplaceid TEXT, childcontractid TEXT, parentcontract TEXT);
CREATE TABLE tolva_csul_parts (
  contract_id TEXT, part_id TEXT, return_reason TEXT, return_type TEXT, tat NUMERIC, cust_cal TEXT, waitservice TEXT,
  deliverywindow TEXT, part_note TEXT, min_part_rev TEXT
);
CREATE INDEX tolva_csul_parts_by_part ON tolva_csul_parts (contract_id, part_id);
CREATE TABLE tolva_wexax_rr_preference_rule (place_id TEXT, allow_expedite TEXT);
CREATE TABLE tolva_wexax_config_rule (
  place_id TEXT, enable_nbd_by_default TEXT, display_revisions_in_search TEXT
);
CREATE TABLE tolva_multiple_rma (contract_id TEXT, return_type TEXT, split_rma TEXT);

CREATE VIEW sync_error_view AS
  SELECT request_id AS id, 'request' AS table_name, cust_error_status, cust_error_message FROM request
    WHERE (cust_error_status <> '' OR cust_error_message <> '') AND req_status IS NOT 'DELETED'
  UNION ALL
  SELECT request_id, 'request_line', cust_error_status, cust_error_message FROM request_line
    WHERE (cust_error_status <> '' OR cust_error_message <> '') AND NOT EXISTS
      (SELECT 1 FROM request WHERE request.request_id = request_line.request_id AND req_status = 'DELETED');
`;
