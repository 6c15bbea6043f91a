import { literal, quoted, type Row, type SqliteFile } from '../sqlite';
import { type Frame, type Operation, orNothing, record, stampsOf, text } from './operation';

interface Line extends Row {
  readonly request_id: string;
  readonly request_line: number;
  readonly isOutstanding: 0 | 1;
  readonly user_def9: string | null;
  readonly usable: string | null;
}

const LONGEST_SERIAL = 20;

const findLine = async (master: SqliteFile, { content }: Frame): Promise<Line | undefined> => {
  const [line] = await master.all<Line>(
    `SELECT request_id, request_line, user_def9, usable,
       status IN ('OP', 'HR') AND qty_received < qty_authorized AS isOutstanding
     FROM request_line WHERE user_def22 = ?`,
    [text(record(content).correlationId)],
  );
  return line;
};

/** Writes the result into the line on the phone, where the change is pending until then. */
const settle = ({ content }: Frame, values: Row) => {
  const columns = Object.entries({ ...values, syncid: null }).map(([column, value]) => `${column} = ${literal(value)}`);
  const correlationId = quoted(text(record(content).correlationId));
  return `UPDATE request_line SET ${columns.join(', ')} WHERE user_def22 = ${correlationId}`;
};

/** Corrects what the user said about a unit that has not come back yet. The survey is only kept in the operation. */
export const editLine: Operation = {
  name: 'edit a line',
  decide: async (frame, master, person) => {
    const { serialIdFaultyPart, usablePart } = record(frame.content);
    const serial = text(serialIdFaultyPart).trim();
    const line = await findLine(master, frame);
    if (!line) return { refusal: 'There is no such line' };
    const name = `Line ${line.request_line} of RMA ${line.request_id}`;
    if (!line.isOutstanding) return { refusal: `${name} has already been received` };
    if (usablePart === true && !serial) return { refusal: `${name}: a usable part needs its serial number` };
    if (serial.length > LONGEST_SERIAL) return { refusal: `${name}: the serial number is too long` };

    const { modified_by, modified_dttm } = stampsOf(frame, person);
    const usable = usablePart === true ? 'Y' : 'N';
    return { changes: [settle(frame, { user_def9: orNothing(serial), usable, modified_by, modified_dttm })] };
  },
  amends: async (frame, master) => {
    const line = await findLine(master, frame);
    if (!line) return { changes: [], atNextSync: [] };
    const { user_def9, usable } = line;
    return {
      changes: [settle(frame, { user_def9, usable })],
      atNextSync: [settle(frame, { cust_error_status: null, cust_error_message: null })],
    };
  },
};
