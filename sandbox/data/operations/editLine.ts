import { replace } from '../changes';
import type { Row, SqliteFile } from '../sqlite';
import { type Frame, type Operation, orNothing, record, stampsOf, text } from './operation';

interface Line extends Row {
  readonly request_id: string;
  readonly request_line: number;
  readonly status: string;
  readonly qty_authorized: number;
  readonly qty_received: number;
}

const LONGEST_SERIAL = 20;

/** A line that no phone has made has no correlation id. Its numbers tell which one it is. */
async function findLine(master: SqliteFile, { content }: Frame): Promise<Line | undefined> {
  const { correlationId, requestId, requestLine } = record(content);
  const [line] = text(correlationId)
    ? await master.all<Line>('SELECT * FROM request_line WHERE user_def22 = ?', [text(correlationId)])
    : await master.all<Line>('SELECT * FROM request_line WHERE request_id = ? AND request_line = ?', [
        text(requestId),
        text(requestLine),
      ]);
  return line;
}

/** Corrects what the user said about a unit that has not come back yet. The survey is only kept in the operation. */
export const editLine: Operation = {
  name: 'edit a line',
  decide: async (frame, master, personId) => {
    const { serialIdFaultyPart, usablePart } = record(frame.content);
    const serial = text(serialIdFaultyPart).trim();
    const line = await findLine(master, frame);
    if (!line) return { refusal: 'There is no such line' };
    const { request_id, request_line, status, qty_authorized, qty_received } = line;
    const name = `Line ${request_line} of RMA ${request_id}`;
    const isOutstanding = ['OP', 'HR'].includes(status) && qty_received < qty_authorized;
    if (!isOutstanding) return { refusal: `${name} has already been received` };
    if (usablePart === true && !serial) return { refusal: `${name}: a usable part needs its serial number` };
    if (serial.length > LONGEST_SERIAL) return { refusal: `${name}: the serial number is too long` };

    const { modified_by, modified_dttm } = stampsOf(frame, personId);
    const said = { user_def9: orNothing(serial), usable: usablePart === true ? 'Y' : 'N' };
    return {
      changes: replace('request_line', { request_id, request_line }, { ...line, ...said, modified_by, modified_dttm }),
    };
  },
};
