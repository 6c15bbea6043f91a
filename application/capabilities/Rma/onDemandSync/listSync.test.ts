import { getStore } from '../../../../base/holders/storeHolder';
import { MODULE, phoneWithModule } from '../../../../test/phone';
import { databaseApi } from '../../../data/download';
import { getDeviceId } from '../../../data/modules';
import { loadConnectionType } from '../../../frame/connectivity';
import { registerUIAction } from '../../../frame/notifications';
import { commonDataStateActions as session } from '../../../frame/session';
import { RmaCapability } from '..';
import { listSync } from './listSync';
import { OnDemandSyncWorker } from './OnDemandSyncWorker';

const sandbox = await vi.hoisted(async () => (await import('../../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

const IN_PROGRESS = 'Synchronization request in progress';
const OVERDUE = 'Data overdue, Re-Init required';

/** What stands under the header. */
let notice = '';
const show = (text: string) => {
  notice = text;
  return { type: 'shown' };
};

const open = () => listSync.registerListener('list');
const close = () => listSync.unregisterListener('list');
const refresh = () => getStore()?.dispatch(listSync.fetchAllData());
const askAgain = () => OnDemandSyncWorker.checkSynchronizationStateAsync();

beforeEach(async () => {
  await controls.startAnew();
  await phoneWithModule(sandbox, RmaCapability);
  registerUIAction('showHeaderNotification', show);
  registerUIAction('hideHeaderNotification', () => show(''));
  show('');
  loadConnectionType({ type: 'wifi', isConnected: true, isInternetReachable: true, details: null });
  open();
});
afterEach(close);

test('a database that was made anew is no longer called overdue', async () => {
  await controls.letDatabaseExpire('ENGINEER', getDeviceId(), MODULE);
  await refresh();
  expect(notice).toBe(OVERDUE);
  await databaseApi.requestDbInit('ENGINEER', MODULE, 'pin-hash');
  await databaseApi.downloadDb('ENGINEER', MODULE);
  await askAgain();
  expect(notice).toBe('');
});

test('who comes back to a list hears nothing old, and what is going on once they ask', async () => {
  controls.letSynchronisationsTake(60);
  await refresh();
  expect(notice).toBe(IN_PROGRESS);
  const late = askAgain();
  close();
  open();
  await late;
  expect(notice).toBe('');
  await refresh();
  expect(notice).toBe(IN_PROGRESS);
});

test('without network nobody is told of an error, over a connection that the settings bar they are', async () => {
  const store = getStore();
  // What a phone knows that was started without network.
  loadConnectionType({ type: 'cellular', isConnected: true, isInternetReachable: true, details: null });
  await store?.dispatch(session.updateOfflineMode(true));
  store?.dispatch(session.setUserLoggedOnline(false));
  await refresh();
  expect(notice).toBe('');
  await store?.dispatch(session.updateOfflineMode(false));
  await refresh();
  expect(notice).toBe('Error occured, contact administrator');
});
