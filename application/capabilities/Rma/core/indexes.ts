import { DataAccess } from '../../../data/access';

/**
 * Without these, a list would search all lines, events and parts for each of its rows. So would an order for each row
 * that it adds, to see whether the server has written it.
 */
const INDEXES = {
  request_by_id: 'request (request_id)',
  request_by_creator: 'request (created_by)',
  request_line_by_due: 'request_line (request_id, schedule_due_dttm)',
  request_event_by_time: 'request_event (request_id, event_dttm)',
  request_by_correlation: 'request (user_def22)',
  request_line_by_correlation: 'request_line (user_def22)',
  request_contact_by_correlation: 'request_contact (user_def22)',
  request_event_by_correlation: 'request_event (user_def22)',
  tolva_csul_parts_by_part: 'tolva_csul_parts (contract_id, part_id)',
  part_by_id: 'part (part_id)',
  place_by_id: 'place (place_id)',
} as const;

/** Adds the indexes to a database that the server has made without them. */
export const addMissingIndexes = () =>
  DataAccess.sql.modifyDataInLocalStorageWithTransaction(
    Object.entries(INDEXES).map(([name, columns]) => `CREATE INDEX IF NOT EXISTS ${name} ON ${columns}`),
  );
