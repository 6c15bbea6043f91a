import type { Statement } from '../../../../device/sqlite';
import type { RmaLineDetailsData } from '../RmaLineDetails/details';

const MAKE_ROOM: Statement = {
  sql: 'CREATE TABLE IF NOT EXISTS kept_lines (correlation_id TEXT PRIMARY KEY, serial_id TEXT, usable TEXT)',
};

export interface Correction {
  readonly line: Pick<RmaLineDetailsData, 'RequestId' | 'RequestLine'>;
  readonly serialId: string;
  readonly usable: string;
  readonly correctedAt: string;
}

/** Keeps the server's values of the line, then changes it. If the server has changed it since `time`, it stays. */
function write({ line, serialId, usable }: Correction, time: string): readonly Statement[] {
  const where = "request_id = ? AND request_line = ? AND COALESCE(modified_dttm, '') < ?";
  const those = [String(line.RequestId.value), line.RequestLine.value, time];
  return [
    MAKE_ROOM,
    {
      sql: `REPLACE INTO kept_lines SELECT user_def22, user_def9, usable FROM request_line
        WHERE ${where} AND syncid IS NOT 'PENDING'`,
      parameters: those,
    },
    {
      sql: `UPDATE request_line SET user_def9 = ?, usable = ?, syncid = 'PENDING' WHERE ${where}`,
      parameters: [serialId, usable, ...those],
    },
  ];
}

/** As a text, this is greater than every time. */
const NEVER = 'never';

/** Corrects the line, which is marked as pending until the server answers. */
export const correctLine = (correction: Correction): readonly Statement[] => write(correction, NEVER);

/** Corrects the line in a new database. If the server has changed it since, that may be this correction: it stays. */
export const correctLineAgain = (correction: Correction): readonly Statement[] =>
  write(correction, correction.correctedAt);

/** Undoes all corrections of a line. If the server has changed the line since, that stays. */
export const restoreLine = (correlationId: string): readonly Statement[] => [
  MAKE_ROOM,
  {
    sql: `UPDATE request_line SET (user_def9, usable, syncid) =
        (SELECT serial_id, kept_lines.usable, NULL FROM kept_lines WHERE correlation_id = user_def22)
      WHERE user_def22 = ? AND syncid = 'PENDING' AND user_def22 IN (SELECT correlation_id FROM kept_lines)`,
    parameters: [correlationId],
  },
];
