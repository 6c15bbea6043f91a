import { fireEvent, screen, waitFor } from '@testing-library/react';
import { capabilityOf } from '../../../base/capabilities/model';
import { failStorage } from '../../../device/disk/testing/storage';
import { phoneWithModule } from '../../../test/phone';
import { buttonNamed, openScreen } from '../../../test/screen';
import { DataAccess } from '../../data/access';
import { Dispatcher, ErrorHandlerDescriptor } from '../../data/dispatcher';
import { DispatcherSyncQueueFeature } from '.';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

const { fetchDataFromLocalStorage: read, modifyDataInLocalStorage: run } = DataAccess.sql;
const listed = () => screen.queryAllByText(/^place \d$/).map(({ textContent }) => textContent);

const queue = async (placeId: string, op_status: string, more: object = {}) => {
  const descriptor = new ErrorHandlerDescriptor('request', 'content.placeId', 'request_id');
  const { _id } = await Dispatcher.queueObject({ content: { placeId } }, descriptor);
  await DataAccess.mongo.update({ _id }, { $set: { op_status, ...more } });
};

beforeEach(async () => {
  await DataAccess.mongo.remove({ op_status: { $exists: true } }, true);
  await phoneWithModule(sandbox, capabilityOf({ screens: { DispatcherSyncQueue: DispatcherSyncQueueFeature } }));
  await run("INSERT INTO request (request_id, req_status) VALUES ('place 3', 'PENDING')");
  await queue('place 1', 'processed', { op_timestamp: 1 });
  await queue('place 2', 'error', { op_timestamp: 2, op_refusal: 'Place is blocked' });
  await queue('place 3', 'retry', { op_timestamp: 3 });
  await queue('place 4', 'draft', { op_timestamp: 4 });
  await queue('place 5', 'pending', { op_user: 'SOMEBODY' });
});

test("the queue lists the user's own changes with what became of them; clearing it keeps those of others", async () => {
  openScreen('DispatcherSyncQueue');
  await waitFor(() => expect(listed()).toEqual(['place 4', 'place 3', 'place 2', 'place 1']));
  expect(screen.getByText('Sync status: Stopped')).toBeVisible();
  expect(screen.getByText('Place is blocked')).toBeVisible();
  fireEvent.click(buttonNamed('Clear processed'));
  await waitFor(() => expect(listed()).toEqual(['place 4', 'place 3', 'place 2']));

  fireEvent.click(buttonNamed('Clear all'));
  await screen.findByText(/^Changes that have not been sent yet: 2\./);
  fireEvent.click(screen.getByText('Yes'));
  await screen.findByText('There are no changes in the queue.');
  expect(await read("SELECT cust_error_message FROM request WHERE request_id = 'place 3'")).toEqual([
    { cust_error_message: 'Removed from the queue before the server confirmed it' },
  ]);
  expect(await DataAccess.mongo.count({ op_user: 'SOMEBODY' })).toBe(1);
});

test('a change that cannot be withdrawn stays in the queue, but is no longer sent', async () => {
  openScreen('DispatcherSyncQueue');
  await waitFor(() => expect(listed()).toHaveLength(4));
  const { update } = DataAccess.mongo;
  vi.spyOn(DataAccess.mongo, 'update').mockImplementationOnce(async (...input) => {
    const changed = await update(...input);
    failStorage();
    return changed;
  });
  fireEvent.click(buttonNamed('Clear all'));
  fireEvent.click(await screen.findByText('Yes'));
  await waitFor(() => expect(buttonNamed('Clear all')).toBeEnabled());
  expect(listed()).toHaveLength(4);
  expect(screen.getAllByText('Removed from the queue before the server confirmed it')).toHaveLength(2);
  expect(await Dispatcher.countUnsent()).toBe(0);
});
