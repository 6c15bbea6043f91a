/**
 * What this room knows of returns: which of their rows and marks only the phone has. The returns themselves cannot hand
 * it in, as others do at start-up, since the first databases may come before the capabilities are loaded.
 */

/** The column with the id by which phone and server know a row that the phone has made. */
export const CORRELATION_ID = 'user_def22';

/** The numbers by which rows refer to each other, and the table that gives out each. */
export const GIVEN_OUT_BY = {
  request_id: 'request',
  address_id: 'address',
  contact_sequence: 'contact',
  sequence: 'tolva_rma_pickup',
} as const;

/** An event refers to its pick-up by the negative number. */
export const isNegated = (table: string, column: string): boolean =>
  column === 'sequence' && table !== GIVEN_OUT_BY.sequence;

interface Mark {
  readonly columns: readonly string[];
  readonly where: string;
  /** A condition that the row in the new file must meet. */
  readonly onlyIf?: string;
}

/** What only the phone writes into rows that the server knows: that something was refused, or that the user deleted it. */
export const MARKS: readonly Mark[] = [
  {
    columns: ['cust_error_status', 'cust_error_message'],
    where: "cust_error_status <> '' OR cust_error_message <> ''",
  },
  { columns: ['req_status'], where: "req_status = 'DELETED'", onlyIf: "req_status = 'PENDING'" },
];

/** What tells a marked row. An order that was made elsewhere has a number, but not always a correlation id. */
export const keysOf = (table: string): readonly string[] =>
  table === 'request' ? [CORRELATION_ID, 'request_id'] : [CORRELATION_ID];

/** How long the server may take to list an order that it has accepted. */
export const TIME_TO_LIST = 7 * 24 * 60 * 60 * 1000;

/**
 * Orders that have no number yet, and were refused or made since the time that the SQL is given. What was refused, or
 * withdrawn before it was sent, can still be corrected or deleted. The rest the server has taken, but it lists it later.
 */
export const WITHOUT_NUMBER = {
  table: 'request',
  /** Their lines and contacts name them by it, too. */
  key: 'request_id',
  columns: ['request_id', CORRELATION_ID, 'req_status', 'cust_error_status', 'created_dttm'],
  sql: `SELECT request_id, ${CORRELATION_ID} FROM request
    WHERE request_id < '0' AND req_status = 'PENDING' AND (cust_error_status <> '' OR created_dttm > ?)`,
} as const;
