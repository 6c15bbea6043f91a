import type { Statement } from '../../../../device/sqlite';

const OWN = 'SELECT user_def22 FROM request_event WHERE sequence < 0';

/**
 * Takes what was asked for an RMA off the phone again. What has a number of the server's stays: it has arrived, though
 * its answer may have been lost.
 */
export const takeBackWish = (correlationId: string): readonly Statement[] =>
  ['tolva_rma_pickup', 'request_event'].map((table) => ({
    sql: `DELETE FROM ${table} WHERE user_def22 = ? AND user_def22 IN (${OWN})`,
    parameters: [correlationId],
  }));
