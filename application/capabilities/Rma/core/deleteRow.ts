import type { Statement } from '../../../../device/sqlite';

/** Takes back a row that the phone has made. */
export const deleteRow = (table: 'request_event' | 'tolva_rma_pickup', correlationId: string): Statement => ({
  sql: `DELETE FROM ${table} WHERE user_def22 = ?`,
  parameters: [correlationId],
});
