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

/** Keeps the server's values of the line, then changes it, if it meets the condition. */
function write({ line, serialId, usable }: Correction, condition = 'TRUE', ...values: string[]): readonly Statement[] {
  const { where, parameters } = isLine(line);
  const isMeant = `${where} AND ${condition}`;
  return [
    MAKE_ROOM,
    {
      sql: `REPLACE INTO kept_lines SELECT ?, user_def9, usable FROM request_line AS line
        WHERE ${isMeant} AND syncid IS NOT 'PENDING'`,
      parameters: [lineKey(line), ...parameters, ...values],
    },
    {
      sql: `UPDATE request_line AS line SET user_def9 = ?, usable = ?, syncid = 'PENDING' WHERE ${isMeant}`,
      parameters: [serialId, usable, ...parameters, ...values],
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

/**
 * In a new database, the line stays as it is if the server has changed it since, or already knows what the user says of
 * it: the correction may have arrived. The values tell that also where the phone's clock is wrong.
 */
const HAS_NOT_ARRIVED = `COALESCE(line.modified_dttm, '') < ?
  AND (COALESCE(line.user_def9, '') <> ? OR COALESCE(line.usable, '') <> ?)`;

/** Corrects the line, which is marked as pending until the server answers. */
export function correctLine(correction: Correction): Pick<RmaChange, 'descriptor' | 'statements' | 'lasting'> {
  const { line, correctedAt, serialId, usable } = correction;
  return {
    descriptor: refusedLine(line),
    statements: write(correction),
    lasting: write(correction, HAS_NOT_ARRIVED, correctedAt, serialId, usable),
  };
}
