import type { Statement } from '../../../../device/sqlite';
import { ErrorHandlerDescriptor } from '../../../data/dispatcher';
import { isLine, type LineIdentity, lineKey } from '../core/lineIdentity';
import type { RmaChange } from '../core/submitChange';

/** The column `correlation_id` holds the line's key. */
const MAKE_ROOM: Statement = {
  sql: 'CREATE TABLE IF NOT EXISTS kept_lines (correlation_id TEXT PRIMARY KEY, serial_id TEXT, usable TEXT)',
};

export interface Correction {
  readonly line: LineIdentity;
  readonly serialId: string;
  readonly usable: string;
  readonly correctedAt: string;
}

/** Keeps the server's values of the line, then changes it. If the server has changed it since `time`, it stays. */
function write({ line, serialId, usable }: Correction, time: string): readonly Statement[] {
  const { where, parameters } = isLine(line);
  const isMeant = `${where} AND COALESCE(line.modified_dttm, '') < ?`;
  return [
    MAKE_ROOM,
    {
      sql: `REPLACE INTO kept_lines SELECT ?, user_def9, usable FROM request_line AS line
        WHERE ${isMeant} AND syncid IS NOT 'PENDING'`,
      parameters: [lineKey(line), ...parameters, time],
    },
    {
      sql: `UPDATE request_line AS line SET user_def9 = ?, usable = ?, syncid = 'PENDING' WHERE ${isMeant}`,
      parameters: [serialId, usable, ...parameters, time],
    },
  ];
}

/** Undoes all corrections of a line. If the server has changed the line since, that stays. */
function restore(line: LineIdentity): readonly Statement[] {
  const { where, parameters } = isLine(line);
  const key = lineKey(line);
  return [
    MAKE_ROOM,
    {
      sql: `UPDATE request_line AS line SET (user_def9, usable, syncid) =
          (SELECT serial_id, kept_lines.usable, NULL FROM kept_lines WHERE correlation_id = ?)
        WHERE ${where} AND syncid = 'PENDING' AND EXISTS (SELECT 1 FROM kept_lines WHERE correlation_id = ?)`,
      parameters: [key, ...parameters, key],
    },
  ];
}

/** Names the line that shows a refusal. */
const refusedLine = (line: LineIdentity) =>
  line.CorrelationId.value
    ? new ErrorHandlerDescriptor('request_line', 'content.correlationId', 'user_def22', false, restore(line))
    : new ErrorHandlerDescriptor(
        'request_line',
        'content.requestId',
        'request_id',
        false,
        restore(line),
        `request_line = ${Number(line.RequestLine.value)}`,
      );

/** As a text, this is greater than every time. */
const NEVER = 'never';

/**
 * Corrects the line, which is marked as pending until the server answers. In a new database it stays as it is if the
 * server has changed it since: that may be this correction.
 */
export const correctLine = (correction: Correction): Pick<RmaChange, 'descriptor' | 'statements' | 'lasting'> => ({
  descriptor: refusedLine(correction.line),
  statements: write(correction, NEVER),
  lasting: write(correction, correction.correctedAt),
});
