import type { Statement } from '../../../../device/sqlite';

const OWN = 'SELECT user_def22 FROM request_event WHERE sequence < 0';

/**
 * Removes what was asked for an RMA from the phone. If it has a number from the server, it stays: it has arrived, even
 * if the answer was lost.
 */
export const takeBackWish = (correlationId: string): readonly Statement[] =>
  ['tolva_rma_pickup', 'request_event'].map((table) => ({
    sql: `DELETE FROM ${table} WHERE user_def22 = ? AND user_def22 IN (${OWN})`,
    parameters: [correlationId],
  }));
