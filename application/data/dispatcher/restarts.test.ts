import { endStorage, endStorageAtChange } from '../../../device/disk/testing/storage';
import { signedInPhone } from '../../../test/phone';
import { frame, USER } from '../../../test/queue';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

const { loggedUser } = (await signedInPhone(sandbox, USER)).getState().commonDataState;

/** Starts the app with what the last run has stored. */
async function start() {
  vi.resetModules();
  const { createStore } = await import('../../../test/session');
  const { commonDataStateActions } = await import('../../frame/session');
  const { commonDataStateTypes } = await import('../../frame/session/slice');
  const store = createStore();
  store.dispatch(commonDataStateActions.setLoggedUser(loggedUser));
  const { Dispatcher } = await import('.');
  const { synchronizeOnDemand } = await import('./synchronization');
  return {
    Dispatcher,
    send: () => synchronizeOnDemand(`${sandbox.address}/platform/dispatcher-api/api/dispatcher/`, 100),
    /** From here on, nothing that still runs of this app reaches the storage or the network. */
    end: () => {
      endStorage();
      store.dispatch(commonDataStateTypes.UPDATE_OFFLINE_MODE({ isOfflineMode: true }));
    },
  };
}

const received = async () => (await sandbox.controls.operations(USER)).map(({ frame }) => frame.MTransactionId ?? '');

test('an app that is killed again and again sends what was entered, each once and in order', async () => {
  const entered: string[] = [];
  const attempted = new Set<string>();
  for (let life = 0; life < 24; life += 1) {
    const { Dispatcher, send, end } = await start();
    // At each change two lives end: the first loses that change, the second has just stored it.
    const killed = endStorageAtChange(1 + Math.floor(life / 2), life % 2 === 1).then(end);
    const work = async () => {
      for (const number of [1, 2, 3]) {
        const MTransactionId = `${life}-${number}`;
        attempted.add(MTransactionId);
        await Dispatcher.queueObject(frame(MTransactionId));
        entered.push(MTransactionId);
      }
      await send();
      await Dispatcher.clearQueue();
    };
    await Promise.race([killed, work().catch(() => {})]);
    end();
  }

  const { Dispatcher, send } = await start();
  await send();
  expect(await Dispatcher.checkStatus({ op_status: { $in: ['pending', 'retry', 'error'] } })).toBeUndefined();
  const arrived = await received();
  expect(entered.length).toBeGreaterThan(30);
  expect(arrived.filter((id) => entered.includes(id))).toEqual(entered);
  expect(arrived.filter((id) => !attempted.has(id))).toEqual([]);
  expect(new Set(arrived).size).toBe(arrived.length);
  // Two dozen starts of the app take their time on a busy machine.
}, 60_000);

test('operations keep their order when the phone starts again with an older time', async () => {
  const before = await start();
  await before.Dispatcher.queueObject(frame('order'));
  before.end();
  const { Dispatcher, send } = await start();
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() - 60_000);
  await Dispatcher.queueObject(frame('its change'));
  vi.mocked(Date.now).mockRestore();
  await send();
  expect((await received()).slice(-2)).toEqual(['order', 'its change']);
});
