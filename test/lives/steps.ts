import { failStorage } from '../../device/disk/testing/storage';
import type { Controls } from '../../sandbox/controls';
import { type Line, MODULES, type Phone } from './phone';
import type { Story } from './story';

export const USERS = ['ENGINEER', 'SUPPORT'] as const;

export const OPEN = `SELECT request_id AS requestId, request.user_def22 AS correlationId, request_line AS line,
    line.user_def22 AS lineCorrelationId
  FROM request JOIN request_line AS line USING (request_id)
  WHERE req_status = 'OPEN' AND coalesce(request.cust_error_status, '') = '' AND line.status = 'OP'`;
const REFUSED = `SELECT user_def22 AS id FROM request
  WHERE request_id < '0' AND req_status = 'PENDING' AND cust_error_status <> '' AND user_def22 LIKE '%-5a52-%'`;

type Step = (phone: Phone, story: Story, controls: Controls) => Promise<unknown>;

const order: Step = (phone, story) => story.does(phone, 'order', phone.order);

const orderAgain: Step = async (phone, story) => {
  const [refused] = await phone.read(REFUSED);
  const instead = String(refused?.id);
  if (refused) await story.does(phone, 'order', (id) => phone.order(id, instead), instead);
};

const wish: Step = async (phone, story) => {
  const rma = story.oneOf(await phone.read<Line>(OPEN));
  const kinds = story.oneOf([['Change'], ['Cancel'], ['Change', 'Cancel']] as const);
  await Promise.all(kinds.map((kind) => story.does(phone, 'wish', (id) => phone.wish(id, kind, rma))));
};

const pickUp: Step = async (phone, story) => {
  const rmas = await phone.read<Line>(OPEN);
  const ids = new Set([story.oneOf(rmas), story.oneOf(rmas)].map(({ requestId }) => requestId));
  await story.during(`pick up ${[...ids]}`, () => phone.pickUp([...ids]));
};

const correct: Step = async (phone, story) => {
  const line = story.oneOf(await phone.read<Line>(OPEN));
  const serialIds = story.oneOf([['K1'], ['K2', 'K3']]);
  for (const serialId of serialIds) {
    await story.does(phone, 'correction', (id) => phone.correct(id, line, serialId + id.slice(0, 8)));
  }
};

const addContact: Step = (phone, story) => story.does(phone, 'contact', phone.addContact);

const send: Step = (phone, story) => story.during('send', phone.send);
const fetchPackages: Step = (phone, story) => story.during('fetch packages', phone.fetchPackages);

const request: Step = (phone, story) => {
  const module = story.oneOf(MODULES);
  return story.during(`request database ${module.at(-1)}`, () => phone.request(module));
};
const download: Step = (phone, story) => {
  const module = story.oneOf(MODULES);
  return story.during(`download database ${module.at(-1)}`, () => phone.download(module));
};
const getBoth: Step = (phone, story) =>
  story.during('get both databases', () => Promise.all(MODULES.map(phone.getDatabase)));

const clearQueue: Step = (phone, story) =>
  story.during('clear the queue', async () => {
    await phone.clearQueue();
    story.clearings.push({ user: phone.user(), at: story.steps.length });
  });

const changeElsewhere: Step = async (phone, story, controls) => {
  const { requestId, line } = story.oneOf(await phone.read<Line>(OPEN));
  const change = `UPDATE request_line SET user_def9 = 'Theirs', usable = 'N', syncid = NULL
    WHERE request_id = '${requestId}' AND request_line = ${line}`;
  await story.during('a colleague corrects a line', () => controls.changeData(phone.user(), [change], phone.module));
};

/** What the user does. A step may begin before the last one has ended. */
export const BY_HAND: readonly Step[] = [
  ...[order, order, order, order, orderAgain, wish, wish, pickUp, correct, correct, addContact, clearQueue],
];

/** What happens by itself at the same time, also on the sign-in screen. */
export const BY_ITSELF: readonly Step[] = [
  ...[send, send, send, send, fetchPackages, fetchPackages, request, download, getBoth, changeElsewhere],
];

export const SIGN_IN: readonly Step[] = [
  (phone, story) => story.during('sign in again', () => phone.signInAs(phone.user())),
  (phone, story) => {
    const next = story.oneOf(USERS);
    return story.during(`sign out, then in as ${next}`, async () => {
      await phone.signOut();
      await phone.signInAs(next);
    });
  },
  (phone, story) => {
    const next = story.oneOf(USERS);
    return story.during(`the phone is set up anew for ${next}`, async () => {
      await phone.signOut();
      story.setUps.push({ users: [phone.user(), next], at: story.steps.length });
      await phone.clearFor(next);
      await phone.signInAs(next);
    });
  },
];

export const accidents = (controls: Controls, { below }: Story): Readonly<Record<string, () => void>> => ({
  'the next operation is refused': () => controls.refuseNextOperation('No'),
  'an operation is lost': () => controls.dropRequests('/dispatcher/', 2),
  'the answer to an operation is lost': () => controls.dropAnswers('/dispatcher/', 2),
  'the answer about packages is lost': () => controls.dropAnswers('/atomicquery'),
  'the answer about a database is lost': () => controls.dropAnswers('/database/init'),
  'a download breaks off': () => controls.dropRequests('/database/download'),
  'the token has expired': () => controls.refuseRequests('/dispatcher/', 401, 'Expired'),
  'the server is busy': () => controls.refuseRequests('/dispatcher/', 503, 'Busy', 2),
  'the queue is answered late': () => controls.delayAnswers('/dispatcher/', 50, 3),
  'packages come late': () => controls.delayAnswers('/atomicquery', 50, 2),
  'databases come late': () => controls.delayAnswers('/database/', 50, 3),
  'the storage is full for a while': () => failStorage(undefined, 1 + below(8)),
});
