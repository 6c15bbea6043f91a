import { fireEvent, screen, waitFor } from '@testing-library/react';
import { capabilityOf } from '../../../base/capabilities/model';
import { phoneWithModule } from '../../../test/phone';
import { openScreen } from '../../../test/screen';
import { DataAccess } from '../../data/access';
import { syncErrors } from '.';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

const run = DataAccess.sql.modifyDataInLocalStorage;
const refuse = (where: string) =>
  run(
    `UPDATE request SET cust_error_status = 'DispatcherError', cust_error_message = 'Place is blocked' WHERE ${where}`,
  );

beforeEach(async () => {
  const { syncErrorsList: SyncErrorsList, syncErrorsDetails: SyncErrorsDetails } = syncErrors;
  await phoneWithModule(sandbox, capabilityOf({ screens: { SyncErrorsList, SyncErrorsDetails } }));
  await run('UPDATE request SET cust_error_status = NULL, cust_error_message = NULL');
  await run(
    "INSERT INTO request (request_id, req_status) VALUES ('-1767100000001', 'PENDING'), ('-1767100000002', 'PENDING')",
  );
  await refuse("request_id < '0'");
  await run(
    "INSERT INTO request_line (request_id, cust_error_message) VALUES ('-1767100000002', 'Unknown'), ('-1767100000002', 'Unknown')",
  );
});

test('the user finds a refused order, reads why it was refused, and opens its RMA', async () => {
  const { navigation, leave, comeBack } = openScreen('SyncErrorsList');
  await screen.findByText('4 out of 4 items found');
  fireEvent.change(screen.getByLabelText('Type to search'), { target: { value: '0001' } });
  await screen.findByText('1 out of 4 items found');
  fireEvent.click(screen.getByText('-1767100000001'));
  const [route = '', params] = navigation.navigate.mock.lastCall ?? [];

  const details = openScreen(route, params);
  expect(await screen.findByText('Place is blocked')).toBeVisible();
  fireEvent.click(screen.getByText('RMA Details'));
  expect(details.navigation.navigate).toHaveBeenCalledWith('DetailsRma', { requestId: '-1767100000001' });

  await leave();
  await details.leave();
  await run("UPDATE request SET req_status = 'DELETED' WHERE request_id = '-1767100000001'");
  await details.comeBack();
  await waitFor(() => expect(details.navigation.goBack).toHaveBeenCalledOnce());
  details.close();
  // Older databases have a view that still lists settled errors.
  await run('DROP VIEW sync_error_view');
  await run(`CREATE VIEW sync_error_view AS SELECT request_id AS id, 'request' AS table_name, cust_error_status,
    cust_error_message FROM request WHERE cust_error_message <> ''`);
  await comeBack();
  expect(await screen.findByText('0 out of 1 items found')).toBeVisible();
  fireEvent.change(screen.getByLabelText('Type to search'), { target: { value: 'REQ' } });
  expect(await screen.findByText('-1767100000002')).toBeVisible();
});

test('a refused line opens no other screen', async () => {
  openScreen('SyncErrorsDetails', { item: { id: '7', tableName: 'request_line', errorMessage: 'Unknown' } });
  expect(await screen.findByText('Unknown')).toBeVisible();
  expect(screen.queryByRole('button')).toBeNull();
});

test('when the errors cannot be read, the user does not read that there are none', async () => {
  await run('ALTER TABLE request RENAME TO kept');
  openScreen('SyncErrorsList');
  expect(await screen.findByText(/^Unable to load sync errors/)).toBeVisible();
  expect(screen.queryByText(/^There are no errors/)).toBeNull();

  await run('ALTER TABLE kept RENAME TO request');
  await run("UPDATE request SET req_status = 'DELETED'");
  fireEvent.click(screen.getByText('Refresh'));
  expect(await screen.findByText(/^There are no errors/)).toBeVisible();
  await waitFor(() => expect(screen.queryByText(/^Unable to load/)).toBeNull());
});
