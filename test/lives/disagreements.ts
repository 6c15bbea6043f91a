import type { Controls } from '../../sandbox/controls';
import type { Frame } from '../../sandbox/data/operations';
import { record } from '../../sandbox/data/operations/operation';
import type { Phone } from './phone';
import type { Deed, Story } from './story';

const ORDERED = `SELECT req_status AS status, request_id > '0' AS isNumbered, request.cust_error_message AS error, count(*) AS lines
  FROM request JOIN request_line USING (request_id) WHERE request.user_def22 = ? GROUP BY request.rowid`;
const CONTACT = 'SELECT first_name AS name FROM contact JOIN place_contact USING (contact_sequence) WHERE place_id = ?';

/** The rows that phone and server must both have. */
const SHARED = [
  "SELECT request_id, req_status, user_def22 FROM request WHERE request_id > '0'",
  "SELECT request_id, request_line, user_def9, usable, syncid, user_def22 FROM request_line WHERE request_id > '0'",
  "SELECT request_id, event_type, sequence, user_def22 FROM request_event WHERE request_id > '0'",
  "SELECT request_id, sequence, user_def22 FROM tolva_rma_pickup WHERE request_id > '0'",
];

/** Whether the user's databases were deleted after that time, and with them all that the queue does not send again. */
const isSetUpAfter = ({ setUps }: Story, user: string, time: number) =>
  setUps.some(({ users, at }) => users.includes(user) && at >= time);

async function isOrderRight(phone: Phone, story: Story, deed: Deed, hasArrived: boolean) {
  const { id, doneAt } = deed;
  const [row, ...more] = await phone.read(ORDERED, id);
  const isOrderedAgain = story.deeds.some(({ instead }) => instead === id);
  if (!row) return !hasArrived && (isOrderedAgain || doneAt === Number.POSITIVE_INFINITY);
  if (more.length > 0 || row.lines !== 1) return false;
  // Other refusals come from a wish to change or cancel, and leave the order as it is.
  if (hasArrived) return row.status === 'OPEN' && row.isNumbered === 1 && !String(row.error).includes('Withdrawn');
  return Boolean(row.error) && (row.status === 'PENDING' || isOrderedAgain);
}

async function isRight(phone: Phone, story: Story, deed: Deed, hasArrived: boolean): Promise<boolean> {
  const { id, kind, user, doneAt } = deed;
  if (kind === 'order') return isOrderRight(phone, story, deed, hasArrived);
  if (doneAt === Number.POSITIVE_INFINITY) return true;
  if (kind === 'contact') {
    const names = (await phone.read(CONTACT, id)).map(({ name }) => name).join();
    return names === id || (names === '' && isSetUpAfter(story, user, doneAt));
  }
  const isWithdrawn = story.clearings.some((clearing) => clearing.user === user && clearing.at >= doneAt);
  return hasArrived || isWithdrawn || (await phone.statusOf(id)) === 'error';
}

const CORRECTED = `SELECT request_id || ' ' || request_line AS line, substr(user_def9, 3) AS id FROM request_line
  WHERE user_def9 LIKE 'K_0%'`;

/** The lines that hold a correction although the server has also accepted a later one. */
async function findOvertaken(phone: Phone, { deeds }: Story, accepted: readonly Frame[]): Promise<string[]> {
  const corrections = (await phone.read(CORRECTED)).map(({ line, id }) => {
    const held = deeds.find((deed) => deed.id.startsWith(String(id)));
    const ofLine = accepted.filter(({ content }) => {
      const { requestId, requestLine } = record(content);
      return `${requestId} ${requestLine}` === line;
    });
    const isLater = ({ id: mTransactionId, begunAt }: Deed) =>
      held && begunAt > held.doneAt && ofLine.some((frame) => frame.mTransactionId === mTransactionId);
    return { id, later: deeds.find(isLater) };
  });
  return corrections.flatMap(({ id, later }) => (later ? [`correction ${id} has overtaken ${later.id}`] : []));
}

/** Waits until everything is sent and fetched, then lists all that phone, queue and server disagree on. */
export async function disagreements(phone: Phone, story: Story, controls: Controls): Promise<string[]> {
  const { module } = phone;
  const user = phone.user();
  for (let turn = 0; turn < 9; turn += 1) {
    await phone.send();
    const packages = await phone.fetchPackages();
    if (Array.isArray(packages) && packages.length === 0 && (await phone.countUnsent()) === 0) break;
  }
  const found: string[] = [];
  const operations = await controls.operations(user, module);
  const arrived = new Set(operations.map(({ frame }) => frame.mTransactionId));
  for (const deed of story.deeds) {
    if (deed.user !== user || deed.module !== module) continue;
    if (await isRight(phone, story, deed, arrived.has(deed.id))) continue;
    const fate = arrived.has(deed.id) ? 'has' : 'has not';
    found.push(`${deed.kind} ${deed.id}, which ${fate} arrived: ${JSON.stringify(await phone.read(ORDERED, deed.id))}`);
  }
  const accepted = operations.flatMap(({ refusal, frame }) => (refusal === null ? [frame] : []));
  found.push(...(await findOvertaken(phone, story, accepted)));
  for (const sql of SHARED) {
    const here = (await phone.read(sql)).map((row) => JSON.stringify(row));
    const there = (await controls.readData(user, sql, module)).map((row) => JSON.stringify(row));
    found.push(...here.filter((row) => !there.includes(row)).map((row) => `only the phone has ${row}`));
    found.push(...there.filter((row) => !here.includes(row)).map((row) => `only the server has ${row}`));
  }
  // One that comes while the phone is set up anew finds no database. The next one has its changes.
  const isExcused = (message: string) => story.setUps.length > 0 && message.startsWith('There is no database');
  const failed = (await controls.failedPackages(user, module)).filter(({ message }) => !isExcused(message));
  return [...found, ...failed.map(({ message }) => `a package failed: ${message}`)];
}
